// Only browsers from before 2022 load this, ahead of the app's code. It adds the functions that the
// app uses and they lack. It has to run in any browser, so its syntax is old too.

(function () {
  var add = function (type, name, value) {
    if (type[name]) return;
    Object.defineProperty(type, name, { value: value, configurable: true, writable: true });
  };

  var at = function (index) {
    return this[index < 0 ? this.length + index : index];
  };

  add(Object, 'hasOwn', function (object, key) {
    return Object.prototype.hasOwnProperty.call(object, key);
  });
  add(String.prototype, 'at', at);
  add(Array.prototype, 'at', at);
  add(Array.prototype, 'findLastIndex', function (test) {
    var index = this.length - 1;
    while (index >= 0 && !test(this[index], index, this)) index -= 1;
    return index;
  });
  add(Array.prototype, 'findLast', function (test) {
    return this[this.findLastIndex(test)];
  });

  // Still older browsers can't read the app's code, and the page would stay empty. If the app starts
  // in spite of an error, it replaces this text.
  addEventListener('error', function () {
    var root = document.getElementById('root');
    if (!root || root.hasChildNodes()) return;
    root.innerHTML =
      '<p style="margin: auto auto 32px; padding: 16px; border-radius: 8px; text-align: center;' +
      ' font: 16px/1.5 sans-serif; color: #000; background: #fff">' +
      'Dieser Browser ist zu alt für die App.<br>Ein Update oder ein neueres Gerät hilft.</p>';
  });
})();
