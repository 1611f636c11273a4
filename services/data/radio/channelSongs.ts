import type { StationKey } from '../../../src/config/buildConstants';
import { type Song, songs, words, works } from './songs';

/** Songs and speech of a station's additional streams, by station and stream. */
export const channelSongs: Readonly<Record<string, Readonly<Record<string, readonly Song[]>>>> = {
  vivanto: {
    tivvo: songs(`
Elf Etagen | Fahrstuhl nach oben | neon
NØVA | Kaltes Licht | neon
Palast Süd | Nullpunkt | neon
Kaltfront | Dauerschleife | neon
Mila Sander | Kein Wort mehr | lagoon
Lou Fabian | Discokugel | sunday
Die Überflieger | Vollgas rückwärts | neon
Betonblumen | Im Loop | neon`),
    night: songs(`
Schlafwagen | 3:47 | lagoon
Teekanne Tapes | Regen auf Blech | lagoon
mondsüchtig | Fensterplatz | drift
Leise Laster | Autobahn, leer | lagoon
Halbschlaf Kollektiv | Kissenburg | drift
Nina Nacht | Snooze | velvet
Lofi Lukas | Hausaufgaben | lagoon`),
    party: songs(`
DJ Konfetti | Alle Mann an Deck | neon
Die Polonaise Boys | Noch eine Runde | sunday
Chica Bonita | Fiesta im Flur | caravan
Sektfrühstück | Samstag ist immer | neon
Lasse & die Limos | Hände hoch | neon
Tropicana Süd | Ananas | caravan
Majas Mixtape | Bis das Ordnungsamt kommt | neon
Die Überflieger | Kein Netz (Party Mix) | neon`),
    stage: songs(`
Kaltfront | Wach (live am Kanal) | neon
Jara | Halb so wild (live am Kanal) | lagoon
Betonblumen | Alle tanzen (live am Kanal) | neon
Toni Kessel | Zugabe, Zugabe (live am Kanal) | sunday
Ben Okoro | Unter Strom (live am Kanal) | caravan
Sirup | Langsam, bitte (live am Kanal) | lagoon`),
    fresh: songs(`
Pauline Pixel | Erster Versuch | neon
Garage 9 | Demo mit Rauschen | sunday
Tamo | Niemand kennt uns | lagoon
Fritz Freitag | Küchentischlied | velvet
Zwei Ampeln | Grünphase | neon
Ela Echo | Mailbox | lagoon
Marmelade 3000 | Klebrig | neon`),
  },
  qrx2: {
    hits: songs(`
The Telephone Boys | Call Me Sunday | sunday
Rosie Carmichael | Heart on the Radio | lagoon
Gitarre & Söhne | Der Sommer von damals | sunday
Neon Harbour | Dancing on the Pier | neon
Paul Winterfeld | Nie mehr nach Haus | velvet
The Golden Mile | Ride On, Marie | sunday
Susi Sonnenberg | Tausendmal dein Name | sunday
Blue Motel | Checkout Time | lagoon`),
    sport: words(`
Mirko Dahl | Konferenz: Marienau gegen Lindenau, zweite Halbzeit
Steffi Albers | Am Spielfeldrand in Hohenried
Mirko Dahl | Die Tabelle, wie sie jetzt steht
Uwe Lindner | Stimmen aus der Kurve
Steffi Albers | Handball: Das Pokalspiel in Kranzbach
Mirko Dahl | Elfmeter in Altenhagen?`),
    rock: songs(`
Stahlwerk West | Funkenflug | neon
The Broken Amps | Eleven Is Not Enough | neon
Black Diesel | Highway to Hagen | neon
Hanna Hammer | Saitenriss | sunday
Rostfrei | Drei Tage wach | neon
The Velvet Wrench | Loose Screw Blues | velvet
Kellerkind | Verstärker an | neon`),
    kids: songs(`
Die Gummistiefel | Pfützenlied | sunday
Onkel Olli | Der Elefant im Fahrstuhl | sunday
Kapitän Krümel | Schiff aus Decken | caravan
Lotte Löwenzahn | Zähneputzen, zwei Minuten | sunday
Die Brummbären | Winterschlaf | velvet
Kinderchor Lindenau | Der Mond hat heute frei | aria
Frau Flöte | Zehn kleine Schnecken | sunday`),
  },
  qrx3: {
    opera: works(`
Wolfgang Amadeus Mozart | Die Hochzeit des Figaro: „Porgi, amor“ | Mira Lenz | Orchester des Großen Hauses Lindenau | Carla Monteverde
Giuseppe Verdi | La traviata: Vorspiel zum dritten Akt |  | Orchester des Großen Hauses Lindenau | Carla Monteverde
Carl Maria von Weber | Der Freischütz: „Leise, leise“ | Mira Lenz | Orchester des Großen Hauses Lindenau | Carla Monteverde
Henry Purcell | Dido and Aeneas: Dido’s Lament | Rosalie Thorn | Ensemble Terpsichore | 
Georges Bizet | Carmen: Entr’acte |  | Orchester des Großen Hauses Lindenau | Carla Monteverde
Georg Friedrich Händel | Rinaldo: „Lascia ch’io pianga“ | Rosalie Thorn | Ensemble Terpsichore | `),
    piano: works(`
Frédéric Chopin | Nocturne Es-Dur op. 9 Nr. 2 | Sofia Rehm |  | 
Robert Schumann | Kinderszenen: Träumerei | Henning Vos |  | 
Erik Satie | Gymnopédie Nr. 1 | Sofia Rehm |  | 
Claude Debussy | Clair de lune | Aiko Lindgren |  | 
Johann Sebastian Bach | Goldberg-Variationen: Aria | Henning Vos |  | 
Clara Schumann | Notturno op. 6 Nr. 2 | Aiko Lindgren |  | 
Franz Schubert | Impromptu Ges-Dur op. 90 Nr. 3 | Sofia Rehm |  | 
Edvard Grieg | Hochzeitstag auf Troldhaugen | Henning Vos |  | `),
    chamber: works(`
Ludwig van Beethoven | Streichquartett F-Dur op. 135, Lento |  | Varga-Quartett | 
Franz Schubert | Forellenquintett, Andante |  | Kammersolisten Silbersee | 
Rebecca Clarke | Klaviertrio, Andante molto semplice |  | Trio Silbersee | 
Felix Mendelssohn Bartholdy | Oktett Es-Dur, Scherzo |  | Kammersolisten Silbersee | 
Luigi Boccherini | Streichquintett E-Dur, Menuett |  | Varga-Quartett | 
Carl Nielsen | Bläserquintett, Präludium |  | Bläserquintett Lindenau | 
Maurice Ravel | Streichquartett F-Dur, Assez vif |  | Varga-Quartett | `),
    jazz: songs(`
Ida Blum Trio | Blaue Stunde | velvet
Conny Marsh Quintet | Brushes at Midnight | velvet
Trio Halbschatten | Besenkammer | velvet
Olga Stein | My Shoes Remember | velvet
Oskar Lind Trio | Walzer für Werktage | velvet
Big Band Marienau | Kanal im Nebel | velvet
Theo Vale | Last Tram Home | lagoon`),
  },
  qrx4: {
    melodies: songs(`
Das Salonorchester Lindenau | Träumerei am See | velvet
Maria Delgado | Unter dem Sternenzelt | velvet
Heinz Albrecht und seine Geigen | Die Zeit steht still | aria
Isabella Moreno | La luna e il mare | velvet
Panflöte & Harfe | Morgentau | aria
Das Salonorchester Lindenau | Ein kleiner Gruß | velvet
Gabriele Sand | Sommerwind | sunday`),
    dance: songs(`
Tanzorchester Max Kaluza | Foxtrott im Foyer | velvet
Orchester Werner Quell | Langsamer Walzer für Lydia | velvet
Los Bailadores | Cha-Cha-Cha im Quadrat | caravan
Tanzorchester Silbersee | Wiener Walzer Nr. 7 | aria
Orchester Werner Quell | Tango am Nachmittag | caravan
Los Bailadores | Rumba für Anfänger | caravan
Tanzorchester Max Kaluza | Quickstep mit Hut | sunday`),
    concert: songs(`
Blasorchester Marienau | Frühlingsmarsch | sunday
Blasorchester Marienau | Potpourri der Wünsche | sunday
Blasorchester Marienau | Polka für Großmutter | velvet
Blasorchester Marienau | Unter alten Kastanien | velvet
Blasorchester Marienau | Abendständchen | aria
Blasorchester Marienau | Auf Wiederhören | sunday`),
    gold: songs(`
Lieselotte Brand | Schau nicht auf die Uhr | velvet
Freddy Nordmann | Matrosenherz | velvet
Caterina Bell | Eine Reise nach Capri | velvet
Rudi Falkenau | Ich hab noch einen Koffer Zeit | sunday
Die Drei Akkorde | Regentropfenswing | velvet
Margot Stein | Wenn der Flieder wieder blüht | velvet
Willy Hafen | Kleine weiße Möwe | sunday`),
    land: songs(`
Steinacher Stubenmusik | Der Heuboden-Landler | sunday
Familie Hofreiter | Über die Alm | sunday
Shantychor Elbtor | Leinen los, Johanna | velvet
Akkordeonfreunde Heide | Schäfers Feierabend | caravan
Kranzbacher Dreigesang | Grüß dich, Tal | aria
Trachtenkapelle Hohenried | Kirchweih-Polka | sunday
Shantychor Elbtor | Rolling Home | velvet`),
  },
  qrx5: {
    parliament: words(`
Dr. Ruth Kessler | Haushalt 2027, zweite Lesung
Anton Brehme | Antrag zum Ausbau der Bahnstrecke Lindenau–Marienau
Selma Aydin | Fragestunde: Wohnungsbau
Präsidentin Ilse Korte | Abstimmung über Drucksache 18/204
Jonas Reuter | Aktuelle Stunde zur Hochwasserhilfe
Dr. Ruth Kessler | Erwiderung auf den Abgeordneten Brehme`),
    news: words(`
Nachrichtenredaktion | Das Wichtigste in vier Minuten
Wetterredaktion | Die Aussichten bis morgen Abend
Wirtschaftsredaktion | Kurse, Preise, Tarife
Sportredaktion | Ergebnisse und Termine
Verkehrsredaktion | Straßen und Schienen`),
    world: words(`
Radio Fjordland | Nordlichter: Nachrichten auf Deutsch aus Tromsø
Studio Pacífico | Ein Hafen erwacht: Reportage aus Valparaíso
Voice of the Lakes | Briefe aus Kisumu
Radio Adria | Das Fischerboot als Klassenzimmer
Studio Hokkaidō | Was der Schnee erzählt`),
    science: words(`
Prof. Amal Haddad | Wie Gletscher ihr Alter verraten
Dr. Till Sommer | Warum Krähen Gesichter erkennen
Ines Morell | Der Teilchenbeschleuniger von nebenan
Dr. Yuki Brandt | Schlaf, Gedächtnis und ein Glas Wasser
Prof. Amal Haddad | Hörerfragen zum Mond`),
  },
  orbela: {
    turkish: songs(`
Leyla Sahin | İstasyonda | lagoon
Baran & Band | Yol Arkadaşım | caravan
Deniz Aksoy | Vapur | caravan
Grup Mavi Kapı | Yağmurdan Sonra | lagoon
Sevda Yıldız | İki Çay | velvet
Emre Toprak | Uzun Yol | caravan
Nazlı & Can | Balkonda | sunday
Zeynep Koral | Son Tramvay | lagoon`),
    arabic: songs(`
Yara Haddad | Nour | lagoon
Tarek & The Rooftops | Hamra Street | lagoon
Samira Nour | Ya Qamar | caravan
Karim El-Amin | Tariq al-Bahr | caravan
Firqat al-Madina | Sahra | caravan
Hala Mansour | Bayti | velvet
Omar Zeitoun | Oud für zwei Städte | caravan`),
    global: songs(`
Kwame Asante | Accra Sunrise | caravan
Rosa del Mar | Dos Orillas | sunday
Minji Park | Neon Rain | neon
Luana Reis | Ladeira | sunday
Amina Diallo | Taxi Jaune | caravan
Nina Kovač | Zagreb, 5 AM | lagoon
Priya Nair | Monsoon Disco | neon
Mateo Quispe | Cumbia del Puente | caravan`),
    session: songs(`
Baran & Band | Gecekuşu (im Hof) | caravan
Baran & Band | Zwei Koffer (im Hof) | lagoon
Baran & Band | Annemin Sesi (im Hof) | velvet
Baran & Band | Trommel für Onkel Ali (im Hof) | caravan
Baran & Band | Gute Nacht, Nachbarn (im Hof) | lagoon`),
    balkan: songs(`
Orkestar Zora | Ponoć u Sarajevu | caravan
Fanfara Dobrin | Hochzeit um vier | caravan
Fanfara Nova | Hora fără somn | caravan
Marko i Prijatelji | Rakija Express | neon
Trubači Lindenau | Čoček am Kanal | caravan
Lyubka Doneva | Rosa Rositza | aria
DJ Paprika | Brass Attack | neon`),
    chill: songs(`
Mariam Touré | Kora am Fenster | caravan
Sona Petrosyan | Maulbeeren | velvet
Giorgi Beridze | Nebel über der Kura | velvet
Ana Lua | Saudade leve | lagoon
Hiro Tanabe | Ame | drift
Leyla Sahin | Ninni | lagoon
Inti & Killa | Lago | drift`),
  },
  devazevu: {
    field: songs(`
Steinacher Forst | Buchen nach dem Regen | drift
Silbersee, Nordufer | Wellen unter dem Steg | drift
Heide bei Altenhagen | Wind im Wollgras | drift
Kranzbach | Wasser über Kiesel | drift
Deichvorland | Austernfischer am Morgen | drift
Hohenrieder Moor | Nebel, fast nichts | drift`),
    words: words(`
Marlene Ohm und Viktor Saal | Über das Zuhören
Viktor Saal | Ein Brief an einen alten Lehrer
Pia Sund | Wie man eine Pause spricht
Marlene Ohm | Gespräch mit einer Glockengießerin
Ada Vento | Sieben Sätze über den Winter`),
    stage: songs(`
Oskar Lind Trio | Kreide (live im kleinen Saal) | velvet
Ada Vento | Vor dem Regen (live im kleinen Saal) | lagoon
Uferlos | Schilf (live im kleinen Saal) | drift
Pia Sund | Warm werden (live im kleinen Saal) | sunday
Oskar Lind Trio | Zugabe in h (live im kleinen Saal) | velvet`),
    waves: songs(`
Synthesewald | Lichtung | neon
Marlene Ohm | Wechselstrom | neon
Oszillator Ost | Sägezahn | neon
Kleine Motoren | Leerlauf | lagoon
Modul 5 | Patchkabel, gelb | neon
Weite Räume | Sinus | drift`),
  },
} satisfies Record<StationKey, Readonly<Record<string, readonly Song[]>>>;
