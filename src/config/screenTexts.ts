/**
 * Declares which texts each screen of the app has to provide; it consists of types alone and
 * leaves nothing at run time. Texts turns a union of keys into an object in which all of them are
 * required strings, so a key added to a union has to be supplied by the merged texts before they
 * fit. A screen usually has a group for visible texts and one for screen readers, with lists,
 * records and optional texts joined on by intersection. The two favourites screens build on the
 * same key lists and add their own.
 */
type Texts<Key extends string> = Record<Key, string>;

/**
 * The texts for one field of the user's profile. A station may give just some of them, because its
 * own texts are checked against a partial type; the full set is needed after merging.
 */
export type ProfileItemTexts = {
  label: string;
  /**
   * Optional, so code that shows it has to cope with undefined.
   */
  infoText?: string;
  /**
   * Required for all fields, for example 'Name gespeichert' for the nickname.
   */
  snackBarInfo: string;
  /**
   * A list is replaced as a whole in a station's texts; the partial type does not allow single
   * entries to be left out.
   */
  pickList?: string[];
  /**
   * Optional as well, so a reader of this field needs a fallback.
   */
  accessibilityLabel?: string;
};

/** A switch of the settings: its headline, its state in words, and an explanation in Markdown. */
type SettingsSwitchTexts = {
  /**
   * The headline, for example 'Hohe Stream-Qualität'.
   */
  displayName: string;
  /**
   * Describes the state when switched on, for example 'Vurizevavuro wird angezeigt.'
   */
  optInMessage: string;
  /**
   * The counterpart for the switched-off state; it should be reworded together with optInMessage.
   */
  optOutMessage: string;
  /**
   * May contain line breaks, as the explanation of STREAMQUALITY does.
   */
  infoMessage: string;
};

/**
 * The intersection makes displayName required while the other switch texts become optional. An
 * element that is not a plain switch can therefore go without messages, and code that shows them
 * has to check for undefined.
 */
export type SettingsElementTexts = { displayName: string } & Partial<SettingsSwitchTexts> & {
    statusMessage?: string;
    changeButton?: string;
    changeButtonLabel?: string;
    selectButtonLabel?: string;
    /**
     * For an element made of several switches. Unlike the element itself, an entry needs all four
     * switch texts as well as its id: PUSHMULTI has the entries PUSH and PUSHABO.
     */
    items?: (SettingsSwitchTexts & { id: string })[];
  };

/** The texts that both groups of favourites texts contain. */
// prettier-ignore
type FavoritesTexts = Texts<
  | 'orderFirstAdded' | 'orderLastAdded' | 'emptyRoomFilterActiveHeadline'
  | 'emptyRoomFilterActiveText' | 'emptyListFirstParagraph' | 'emptyListButtonLabel'
  | 'emptyPodcastListFirstParagraph' | 'emptyPodcastListButtonLabel' | 'audioNotAvailable'
  | 'notAvailable' | 'newEpisode' | 'newPodcastsLabel' | 'newPodcastsLabelLarge'
  | 'filterAllAudios' | 'filterDownloaded' | 'filterLastChance' | 'orderLastAddedBigFont'
  | 'orderFirstAddedBigFont' | 'emptyListHeadline' | 'emptyListFirstParagraphOffline'
  | 'emptyPodcastListHeadline' | 'liveTeaser' | 'sendungenList' | 'actionTextAddAudio'
  | 'actionTextAddAudioAndDownload' | 'actionTextDeleteAudio' | 'actionTextAddPodcast'
  | 'subscribedAudio' | 'unsubscribedAudio'
>;

// prettier-ignore
type FavoritesA11yTexts = Texts<
  | 'goBack' | 'linkToDiscoverScreen' | 'emptyListFirstParagrapha11y'
  | 'emptyPodcastListFirstParagrapha11y' | 'newEpisodesAvailable' | 'favMenuTab' | 'sortAudio'
  | 'firstParagraph' | 'podcastDatePicker'
>;

/** The texts that only the older group of favourites texts contains. */
// prettier-ignore
export type OlderFavoritesTexts = {
  /**
   * Ten keys on top of the common ones. The four ways to sort each have a short and a long label,
   * so a new one needs two keys. liveTeaserArrowButton is required here but optional in
   * favoritesScreenV2.
   */
  miscellaneous: Texts<
    | 'liveTeaserArrowButton' | 'actionTextDeletePodcast' | 'sortAudioByAddedShort'
    | 'sortAudioByAddedLong' | 'sortAudioByAvailableShort' | 'sortAudioByAvailableLong'
    | 'sortAudioByProgressShort' | 'sortAudioByProgressLong' | 'sortAudioByDurationShort'
    | 'sortAudioByDurationLong'
  >;
  /**
   * Added to the common screen reader texts, not a replacement for them.
   */
  accessibility: Texts<'linkToProgramScreen' | 'subscribeToProgram' | 'unsubscribeFromProgram'>;
};

/** All texts of the app by screen, including those for screen readers. */
// With one key a line, the list would be four times as long.
// prettier-ignore
export type ScreenConfiguration = {
  /**
   * sideMenuLabels is keyed by menu id, for example 'favAudios' or 'hilfe'. Because it accepts all
   * strings as keys, a missing or misspelled id is no compile error and gives undefined at run
   * time. sideMenuItems may be missing altogether.
   */
  sideMenuScreen: {
    /**
     * The greeting comes in four keys that differ in their ending. All four are required, so no
     * time of day needs a fallback.
     */
    miscellaneous: Texts<
      | 'headline' | 'greeting_morning' | 'greeting_day' | 'greeting_evening' | 'greeting_night'
      | 'epilogue' | 'version' | 'ebboDevText' | 'ebboStageText' | 'ebboHeaderText'
    >;
    /**
     * Starting and stopping have separate texts, so the reader can name the action that is
     * possible at the moment.
     */
    accessibility: Texts<'playStream' | 'stopStream'>;
  } & { sideMenuLabels: Record<string, string>; sideMenuItems?: Record<string, string> };
  /**
   * The largest group, covering registration, dialogs, uploads, recording and permissions.
   */
  messengerScreen: {
    /**
     * migrationHint and welcomeMessage are joined on as optional, so a station may do without
     * them, and the code that shows them has to allow for that. The other keys have to be filled.
     * Texts such as privacyExplanation contain placeholders in square brackets, which this type
     * does not check.
     */
    miscellaneous: Texts<
      | 'exampleBubbleStation' | 'exampleBubbleUser' | 'messengerExplanation'
      | 'privacyExplanation' | 'dataProtectionRegulations' | 'registerQuassl'
      | 'quasslRegistrationError' | 'mailInputTitle' | 'mailInput' | 'mailInputInfo'
      | 'mailCodeInputTitle' | 'mailCodeInput' | 'mailCodeInputInfo' | 'mailNewRequestTitle'
      | 'mailNewRequest' | 'mailSnackBarMail' | 'mailAlertMailTitle' | 'mailAlertMail'
      | 'mailSnackBarCode' | 'mailAlertCodeTitle' | 'mailAlertCode'
      | 'mailUpdatePushRegisterTitle' | 'mailUpdatePushRegister' | 'defaultInputText' | 'botname'
      | 'defaultProfilname' | 'initMessageAudio' | 'initMessagePodcastEpisode'
      | 'initMessageVideo' | 'initMessagePodcast' | 'continueDialogConfirm'
      | 'continueDialogAbort' | 'dialogAbortedByUser' | 'shouldContinueDialogTitle'
      | 'shouldContinueDialog' | 'shouldContinueDialogOptionTrue'
      | 'shouldContinueDialogOptionsFalse' | 'shouldReplaceDialogWithTopic'
      | 'shouldReplaceDialogOptionTrue' | 'shouldReplaceDialogOptionFalse' | 'migrationMessage'
      | 'errorMessageText' | 'errorMessageDocument' | 'errorMessageTitle' | 'camera'
      | 'videocamera' | 'photogallery' | 'videogallery' | 'abort' | 'send' | 'sendImage'
      | 'cameraCallbackUnavailableText' | 'galleryCallbackUnavailableText'
      | 'permissionDeniedTitle' | 'permissionDeniedText' | 'cameraCallbackErrorText'
      | 'galleryCallbackErrorText' | 'cameraCallbackErrorTitle' | 'galleryCallbackErrorTitle'
      | 'notnow' | 'formatErrorTitle' | 'formatErrorText' | 'confirm' | 'imageUploading'
      | 'videoUploading' | 'audioUploading' | 'imageUpload' | 'uploadError' | 'error_413'
      | 'error_415' | 'playVideo' | 'recorderRecording' | 'recorderFinished' | 'playbackPaused'
      | 'playbackPlaying' | 'missingPermissionRecording' | 'errorAudioUrl' | 'errorAudioPrepare'
      | 'errorAudioPlay' | 'urlDatenschutz' | 'headerPrivacy' | 'bodyPrivacy' | 'buttonPrivacy'
      | 'buttonNavigateProfile' | 'privacyAgree' | 'gallery' | 'galleryCallbackErrorTextAll'
      | 'successViewJumpToMessenger' | 'successViewCloseWindow' | 'pushExplanation'
      | 'shouldContinueDialogWithTopic' | 'permissionRecordingMessage'
      | 'permissionRecordingTitle' | 'permissionRecordingButtonNeutral'
      | 'permissionRecordingButtonNegative' | 'permissionRecordingButtonPositive'
      | 'permissionDeniedRetryTitle' | 'permissionDeniedRetryOkTitle' | 'snackbarNotification'
      | 'continueToProfile'
    > & { migrationHint?: string; welcomeMessage?: string };
    /**
     * errorMessageTitle and errorMessageText exist in the visible group too. The two are filled
     * separately, so new wording there does not reach screen readers by itself.
     */
    accessibility: Texts<
      | 'privacyActive' | 'privacyInactive' | 'accessibilityInputText' | 'nachrichtPrefix'
      | 'sendenLabel' | 'anhangLabel' | 'mikroLabel' | 'infoLabelSend' | 'infoLabelReceived'
      | 'externerLinkLabel' | 'infoLabelSendFoto' | 'picShowLabel' | 'picCloseLabel'
      | 'audioStartLabel' | 'audioPauseLabel' | 'speechDelete' | 'sendAudio' | 'playbackDauer'
      | 'infoLabelAudio' | 'skipLabel' | 'speechEnd' | 'errorMessageTitle' | 'errorMessageText'
    >;
  };
  /**
   * profileItems is keyed by the name of a profile field, such as 'nickname' or 'mail'. As the
   * keys are plain strings, the compiler does not notice a field without texts. avatarActionSheet
   * is a list, so its entries are addressed by position.
   */
  miniProfilScreen: {
    /**
     * headerPrivacy, bodyPrivacy, urlDatenschutz and migrationHint are also keys of
     * messengerScreen, but with separate values. migrationHint is required here and optional
     * there.
     */
    miscellaneous: Texts<
      | 'trennerProfile' | 'trennerDatenschutz' | 'headerPrivacy' | 'bodyPrivacy'
      | 'infoDatenschutz' | 'migrationHint' | 'selectImage' | 'takePhoto' | 'removeImage'
      | 'cropperToolbarTitle' | 'cropperChooseText' | 'cropperCancelText' | 'loadingLabelText'
      | 'snackBarImageLoadedFromPicker' | 'snackBarImageLoadedFromCamera' | 'snackBarImageCleaned'
      | 'pickerCancelled' | 'pickerNoData' | 'pickerPermisionMissing' | 'pickerCleaningError'
      | 'pickerSimulatorError' | 'pickerNoCamerPermission' | 'pickerImageNotFound'
      | 'pickerCannotSaveImage' | 'pickerVideoError' | 'pickerActivityError'
      | 'pickerCallbackError' | 'pickerCannotOpenPicker' | 'pickerCannotOpenCamera'
      | 'pickerNoCamera' | 'pickerCannotLaunchCamera' | 'errorValidation' | 'deleteButtonLabel'
      | 'confirmDelete' | 'delete' | 'cancel' | 'snackWasDeleted' | 'headerTitle'
      | 'urlDatenschutz'
    >;
    /**
     * Contains a key for each of the six fields in the shared profile configuration, from 'avatar'
     * to 'place'. A new field needs a key here in addition to its entry in profileItems.
     */
    accessibility: Texts<
      | 'privacyActive' | 'privacyInactive' | 'nickname' | 'gender' | 'mail' | 'phone' | 'place'
      | 'gespeichert' | 'selectionUndefined' | 'avatar'
    >;
  } & { profileItems: Record<string, ProfileItemTexts>; avatarActionSheet: string[] };
  /**
   * Both records are keyed by the ids used in createSettings: sections such as 'livestream' and
   * elements such as 'STREAMQUALITY'. An id without texts compiles and gives undefined when read,
   * so a new setting needs its entry added by hand.
   */
  settingsScreen: {
    /**
     * Some texts contain placeholders; Vivanto's snackbarChooseStationFirst, for example, expects
     * a value for {{region}}.
     */
    miscellaneous: Texts<
      | 'fontsHeadline' | 'playerDisabled' | 'offlineAudioDisabled' | 'offlineAudioDownloadStoped'
      | 'snackbarChooseStation' | 'snackbarChooseStationFirst' | 'actionsheetTitle'
      | 'actionsheetTitleA11y' | 'actionsheetElementA11y' | 'actionsheetElementActiveA11y'
      | 'noPermissionsAlertTitle' | 'noPermissionsAlertMessage' | 'noPermissionsAlertSettings'
      | 'noPermissionsAlertOk' | 'androidBatteryOptAlreadyDeactivated' | 'pushSettingsInfo'
      | 'headlineGeneral' | 'headlineNotification' | 'headlinePlayer' | 'headlineMessenger'
      | 'headlineStreaming' | 'trackingHeadline'
    >;
    /**
     * The active and the inactive switch have separate texts, so the state can be spoken without
     * relying on colour or position.
     */
    accessibility: Texts<
      | 'setTextFactor' | 'textFactorActive' | 'settingsSwitchActive' | 'settingsSwitchInactive'
      | 'closeSettings'
    >;
  } & { settingsSectionsTexts: Record<string, { displayName: string }>; settingsElementsTexts: Record<string, SettingsElementTexts> };
  /**
   * The contact details are part of the texts, so they can differ by station like other wording.
   */
  contactScreen: {
    /**
     * number and displayNumber hold the same telephone number in two notations, '00492214710120'
     * and '0221 - 4710 120' for Vivanto, and have to be changed together. formFields is limited to
     * four fields, and each needs both a name and a label.
     */
    miscellaneous: Texts<
      | 'headlineKontakt' | 'headlineKontaktDanke' | 'descriptionKontakt' | 'number'
      | 'displayNumber' | 'descriptionKontaktSend' | 'messageIsSend' | 'descriptionDatenschutz'
      | 'send' | 'newMessage' | 'errorSingular' | 'errorEmail' | 'deaktiviertText'
      | 'kontaktLabel' | 'whatsappUrl' | 'displayWhatsappNumber' | 'scheduleHighlight'
      | 'scheduleText01' | 'scheduleText02' | 'descriptionHighlight' | 'descriptionText'
      | 'urlDatenschutz' | 'errorPlural'
    > & { formFields: Record<'message' | 'subject' | 'email' | 'name', { name: string; label: string }> };
    /**
     * descriptionKontakt has the same key as the visible text but its own wording with
     * {{telNumber}}. A variant for iOS stands beside it, so a change of content usually concerns
     * three texts.
     */
    accessibility: Texts<
      | 'sendContactForm' | 'resetContactForm' | 'telephoneCallContactForm'
      | 'telephoneCallContactFormHint' | 'descriptionKontakt' | 'descriptionKontaktIOS'
      | 'dataProtection' | 'dataProtectionIOS' | 'sendError' | 'descriptionValidate'
    >;
  };
  /**
   * header is a list beside the text groups, so the selector for the miscellaneous texts does not
   * return it.
   */
  discoverScreen: {
    /**
     * The only visible group with a nested object, netcast. Code that walks through the values
     * must not expect strings alone.
     */
    miscellaneous: Texts<
      | 'remainingMinutes' | 'remainingHours' | 'remainingDays' | 'allPodcasts'
      | 'streamTeaserLoopSubheader' | 'streamTeaserLiveSubheader' | 'clipboard'
      | 'tracking_noCategory' | 'openStory'
    > & {
      /**
       * Seven texts are required and the three from the Partial are not, so those three need a
       * check before use.
       */
      netcast: Texts<
        'heading' | 'open' | 'close' | 'noContent' | 'imagesEndpoint' | 'nextStreamAtDate'
        | 'nextStreamAtDateTime'
      > &
        Partial<Texts<'moreSpielbildLabel' | 'moreSpielbildUrl' | 'maxiPlayerArtist'>>;
    };
    /**
     * Teaser texts take several values; Vivanto's teaserLink uses {{activeItem}}, {{elements}} and
     * {{title}}. A renamed placeholder has to match the code that fills it in.
     */
    accessibility: Texts<
      | 'close' | 'horizontalHeadline' | 'teaserLink' | 'teaserAudio' | 'teaserVideo'
      | 'teaserMessenger' | 'teaserMain' | 'teaserMoreButton' | 'teaserPlayButton'
      | 'teaserPlayButtonPause' | 'teaserArrowButton' | 'teaserIsOpen' | 'teaserIsClosed'
      | 'footerText'
    >;
  } & { header: string[] };
  /**
   * titleProperty is optional and lies beside the text groups, so reading it takes the whole
   * screen object.
   */
  playlistScreen: {
    /**
     * The keys for parts of a track, such as 'composer' and 'solist', are separate labels, so a
     * newly shown part needs a key of its own.
     */
    miscellaneous: Texts<
      | 'playlistLoading' | 'noPlaylistText' | 'live' | 'clock' | 'headlineModal'
      | 'playlistSelectHeader' | 'composer' | 'title' | 'ensemble' | 'artist' | 'interpret'
      | 'solist' | 'dirigent'
    >;
    /**
     * Has no keys but has to be declared: the a11yTexts selector factory reads this group for all
     * screen names and would not compile if one screen lacked it.
     */
    accessibility: Texts<never>;
  } & { titleProperty?: string };
  /**
   * One of the smallest groups: two texts for an empty or loading programme and one for screen
   * readers.
   */
  programmScreen: {
    miscellaneous: Texts<'noEpgText' | 'epgLoading'>;
    accessibility: Texts<'datePicker'>;
  };
  /**
   * Shares its common keys with favoritesScreen, but the values are separate. New wording in one
   * does not change the other.
   */
  favoritesScreenV2: {
    /**
     * downloadInfo is required here and does not exist in favoritesScreen. liveTeaserArrowButton
     * may be missing.
     */
    miscellaneous: FavoritesTexts & { downloadInfo: string; liveTeaserArrowButton?: string };
    /**
     * Just the common keys; the three program texts of the older group are not available here.
     */
    accessibility: FavoritesA11yTexts;
  };
  /**
   * Texts used under general names rather than for a particular screen, among them connection
   * messages and the fallback name of the station.
   */
  generalScreen: {
    /**
     * hasRoundedBackground is a boolean among strings, so this group cannot be treated as a plain
     * record of texts. It is required, while officeNumber is optional.
     */
    miscellaneous: Texts<
      | 'audioSubscribeLabel' | 'audioUnsubscribeLabel' | 'podcastSubscribeLabel'
      | 'podcastUnsubscribeLabel' | 'noConnection' | 'noConnectionEmptyRoom'
      | 'fallbackStationName' | 'mehrTextDefault' | 'readmore'
    > & { hasRoundedBackground: boolean; officeNumber?: string };
    /**
     * podcastSubscribeLabel and podcastUnsubscribeLabel are required here as well as in the
     * visible group. Vivanto gives both the same wording, which has to be kept in step by hand.
     */
    accessibility: Texts<
      | 'LiveStreamPill' | 'LiveStreamPillPlaying' | 'welcome' | 'teaserDateInfo' | 'link'
      | 'podcastSubscribeLabel' | 'podcastUnsubscribeLabel' | 'podcastTeaser' | 'deleteText'
      | 'openAudioPlayer' | 'closeAudioPlayer' | 'playButtonLabelStart' | 'playButtonLabelStop'
      | 'playButtonLabelPause' | 'duration' | 'date' | 'nextStory' | 'previousStory'
      | 'closeStory' | 'shareStory' | 'openStoryLink' | 'sideMenuClose' | 'bookedmarked'
      | 'footerText'
    >;
  };
  /**
   * settingsSections is a list of ids with names, unlike the record of the same purpose in
   * settingsScreen. Its order is therefore part of the data, and an entry has to be searched for
   * by id.
   */
  maxiPlayerScreen: {
    /**
     * The share messages for audio, video and stories are required, while
     * outgoingSendungShareMessage is optional, as is metaContainerText1. Code that uses either of
     * the two needs a fallback.
     */
    miscellaneous: Texts<
      | 'outgoingAudioShareMessage' | 'outgoingVideoShareMessage' | 'outgoingStoryShareMessage'
      | 'liveStreamPillLive' | 'liveStreamPillNotLive'
      | 'liveStreamPillOnDemand' | 'moderatorStart' | 'streamSelect' | 'toStreamSelect'
      | 'streamGroupA' | 'streamGroupB' | 'metaContainerFill' | 'sendusamessage' | 'contactusnow'
      | 'playlistTeaserHeader' | 'playlistTeaserButton' | 'streamSelectedHeader' | 'moderatorJoin'
    > & { metaContainerText1?: string; outgoingSendungShareMessage?: string };
    /**
     * The live button has its own texts for playing, stopping and pausing, apart from those for
     * other audio. Moving within a livestream likewise has separate keys.
     */
    accessibility: Texts<
      | 'subscribeLabel' | 'unsubscribeLabel' | 'shareAudio' | 'skipTimeBackward'
      | 'skipTimeForward' | 'radioText' | 'skipLivestreamForward' | 'positionRead'
      | 'remainingRead' | 'playButton' | 'playButtonLive' | 'playButtonLiveStop'
      | 'playButtonPause' | 'image' | 'maxiPlayerTeaserLength' | 'noMaxiPlayerTeaserLength'
      | 'showLoops' | 'castLabel' | 'castLabelConnected' | 'airplayLabel' | 'showMore'
      | 'skipBackward' | 'skipForward' | 'skipLivestreamBackward' | 'playButtonLivePause'
    >;
  } & { settingsSections: { id: string; displayName: string }[] };
  /**
   * Holds the texts around the slides. The wording of the slides themselves comes with them, as
   * headline, text and a11yText.
   */
  onboardingScreen: {
    /**
     * Just one visible text; headlines and explanations do not belong here.
     */
    miscellaneous: Texts<'closeButton'>;
    /**
     * Two keys carry a number in their name, so they are tied to fixed pictures and do not grow
     * with the list of slides.
     */
    accessibility: Texts<
      | 'skipOnboarding' | 'deactivateOnboarding' | 'bild1Onboarding' | 'bild2Onboarding'
    >;
  };
  /**
   * Texts for the sheets that offer actions on an audio, a video or the messenger, and for the
   * sleep timer.
   */
  actionSheetScreen: {
    /**
     * The four subscribe and unsubscribe labels exist in generalScreen under the same keys. They
     * are filled separately, so a station that prefers another word has to set it in both screens,
     * as Vivanto does for podcasts.
     */
    miscellaneous: Texts<
      | 'audioSubscribeLabel' | 'audioUnsubscribeLabel' | 'podcastSubscribeLabel'
      | 'podcastUnsubscribeLabel' | 'shareVideoLabel' | 'shareAudioLabel' | 'playAudioLabel'
      | 'loadAudioLabel' | 'pauseAudioLabel' | 'downloadAudioLabel' | 'deleteAudioLabel'
      | 'deleteAudioAlertTitle' | 'deleteAudioAlertMessage' | 'cancelLabel' | 'deleteLabel'
      | 'defaultModalTitle' | 'defaultModalTitleSuffix' | 'allPodcasts' | 'stopDownloadTitle'
      | 'stopDownloadMessage' | 'stopDownloadLabel' | 'stopDownloadCancelLabel'
      | 'messengerRegistrationTitle' | 'messengerRegistrationSubTitle'
      | 'messengerRegistrationMailLabel' | 'messengerRegistrationPushLabel' | 'sleeptimerMinutes'
      | 'sleeptimerHour' | 'sleeptimerHeader' | 'sleeptimerDeactivate' | 'messengerAudio'
      | 'messengerVideo' | 'sendMessageLabel'
    >;
    /**
     * airplayLabel is also a key of maxiPlayerScreen, with a value of its own.
     */
    accessibility: Texts<
      | 'audioDeleteLabel' | 'audioDownloadLabel' | 'audioStopDownloadLabel' | 'airplayLabel'
      | 'chromcastLabel'
    >;
  };
  /**
   * The title of the stream selection is a group by itself; the names of the stream groups are in
   * maxiPlayerScreen.
   */
  streamScreen: {
    miscellaneous: Texts<'streamHeaderTitle'>;
    accessibility: Texts<never>;
  };
  /**
   * Its single text is read through selectCastScreenTexts.
   */
  castScreen: {
    miscellaneous: Texts<'streamingDeviceHeadline'>;
    accessibility: Texts<never>;
  };
  /**
   * Texts for the forecast and for choosing places, including the messages shown when a location
   * cannot be used.
   */
  weatherScreen: {
    /**
     * messageLocationIsNotFound and messageLocationNotFound are two different keys, and both are
     * required. Check which one the calling code reads before changing the wording.
     */
    miscellaneous: Texts<
      | 'weatherHeadline' | 'cardDefaultHeadlineWeather' | 'dataScreenTodayTitle'
      | 'dataScreenTodayInTheMorning' | 'dataScreenTodayAtNoon' | 'dataScreenTodayInTheEvening'
      | 'dataScreenTodayAtNight' | 'dataScreenForecastTitle' | 'dataScreenTimestamp'
      | 'dataScreenButtonEditLocation' | 'dataScreenNoWeatherData' | 'emptyRoomHeadLine'
      | 'emptyRoomDetail' | 'buttonGetCurrentLocation' | 'inputPlaceHolder' | 'searchSuggestions'
      | 'messageLocationIsNotFound' | 'messageWeatherStationNotFound' | 'geoNotInNrw'
      | 'geoLocationDeniedTitle' | 'geoLocationDeniedMessage' | 'messageLocationIsDuplicate'
      | 'snackbarLocationSaved' | 'headlineAddedLocation' | 'snackbarLocationDeleted'
      | 'messageLocationNotFound' | 'buttonAddLocation' | 'buttonAddedLocation'
      | 'buttonPersonalize' | 'textConcat' | 'headlineAddLocation' | 'headlinePersonalizeWeather'
      | 'buttonPersonalizeWeather' | 'sublinePersonalizeWeather'
    >;
    /**
     * cardDefaultHeadlineWeather also stands in the visible group, so the spoken headline can
     * differ from the one shown.
     */
    accessibility: Texts<
      | 'weatherMainLabel' | 'weatherForecastLabel' | 'removeRegion' | 'dataScreenMenu'
      | 'cardDefaultHeadlineWeather' | 'iconDeleteLocation' | 'overlayClose'
      | 'buttonPersonalizeAccessibility' | 'iconSortLocation' | 'currentWeather'
    >;
  };
  /**
   * Covers the general traffic messages and the user's own route.
   */
  trafficScreen: {
    /**
     * Several keys, such as geoLocationDeniedTitle, searchSuggestions and messageLocationNotFound,
     * exist in weatherScreen too. The values are independent, so a change to the location search
     * has to be made in both. Counts and lengths are given as templates, for example '{{length}}
     * KM GESAMT' in resultCount.
     */
    miscellaneous: Texts<
      | 'inNrw' | 'cardDefaultHeadlineTraffic' | 'jamsCount' | 'jamCount' | 'noTrafficShort'
      | 'region' | 'personalRoute' | 'resultCount' | 'allMessages' | 'jamLength'
      | 'isAccidentMessage' | 'roadWorks' | 'isWeatherMessage' | 'isRoadBlock' | 'incidentCount'
      | 'incidentCounts' | 'locationToLocation' | 'addRouteScreen' | 'editOwnRoute'
      | 'personalEmptyHeadline' | 'personalEmptyText' | 'personalEmptyRoute'
      | 'personalizationDescription' | 'addPositionStart' | 'addPositionDestination' | 'saveRoute'
      | 'snackbarSaveRoute' | 'searchPlaceholder' | 'cancel' | 'searchSuggestions'
      | 'buttonGetCurrentLocation' | 'locationNotFound' | 'messageLocationNotFound'
      | 'geoLocationDeniedTitle' | 'geoLocationDeniedMessage' | 'equalStartDestErrorTitle'
      | 'equalStartDestErrorMessage' | 'deleteRouteMessageTitle' | 'deleteRouteMessageText'
      | 'deleteRouteMessageYes' | 'deleteRouteMessageNo' | 'trafficHeadline' | 'noTraffic'
      | 'noNotifications' | 'tendencyUp' | 'tendencyDown' | 'noPersonalRouteHeadline'
      | 'noPersonalRouteCopy' | 'lastUpdated' | 'goodJourney' | 'highwayListIntroduction'
      | 'noInternetHint' | 'trafficLength' | 'addRoute' | 'yourRoute' | 'editRoute'
      | 'addPosition' | 'start' | 'destination' | 'between' | 'and' | 'or' | 'addRouteButton'
      | 'headlinePersonalizeTraffic' | 'headlineAllTraffic' | 'headlinePersonalizedTraffic'
    >;
    /**
     * As on the weather screen, the headline of the card and the menu have their own spoken texts.
     */
    accessibility: Texts<
      | 'triggerLabel' | 'filter' | 'cardDefaultHeadlineTraffic' | 'dataScreenMenu'
    >;
  };
  /**
   * Has the same five visible keys as videoDetailScreen, so code written for those keys can work
   * with the texts of either screen.
   */
  audioDetailScreen: {
    /**
     * An empty list and a failed request have separate texts, so the two cases need not look alike
     * to the user.
     */
    miscellaneous: Texts<
      | 'relatedContentHeadline' | 'emptyRelatedContentsLabel' | 'loadingErrorLabel'
      | 'messengerButtonLabel' | 'shareButtonLabel'
    >;
    /**
     * Texts that videoDetailScreen does not have; code shared by the two screens must not read
     * them.
     */
    accessibility: Texts<'sendung' | 'goToSendung'>;
  };
  /**
   * A key added here has to be added to audioDetailScreen too if the same code is to serve both.
   */
  videoDetailScreen: {
    miscellaneous: Texts<
      | 'shareButtonLabel' | 'loadingErrorLabel' | 'messengerButtonLabel'
      | 'relatedContentHeadline' | 'emptyRelatedContentsLabel'
    >;
    /**
     * Empty but declared, so that the screen has the same two groups as the others.
     */
    accessibility: Texts<never>;
  };
  /**
   * Texts for a programme with its episodes and trailer.
   */
  sendungDetailScreen: {
    /**
     * subscribeButtonLabel and subscribedButtonLabel differ by one letter. As both are valid keys,
     * the compiler does not notice when they are mixed up.
     */
    miscellaneous: Texts<
      | 'subscribeButtonLabel' | 'subscribedButtonLabel' | 'latestEpisodeLabel'
      | 'continuePlayingHeadline' | 'loadingErrorLabel' | 'noAudios' | 'allEpisodesHeading'
      | 'trailerHeading'
    >;
    accessibility: Texts<'share'>;
  };
  /**
   * Texts for the search field, its results and the filters by format.
   */
  searchScreen: {
    /**
     * The four facet keys share the prefix 'facet_format_'. A key put together from that prefix
     * and a format has to end in one of the four listed, or there is no text for it; 'link' gives
     * 'Mehr Vivanto' in Vivanto's texts.
     */
    miscellaneous: Texts<
      | 'searchHeadline' | 'placeholder' | 'emptyRoom' | 'emptyResult' | 'scrollUpButton'
      | 'facet_format_audio' | 'facet_format_video' | 'facet_format_labeledFilter'
      | 'facet_format_link'
    >;
    accessibility: Texts<'searchDelete'>;
  };
  /**
   * Uses the same common keys as favoritesScreenV2 with the older ones added. Texts that both
   * screens share have to be set in both.
   */
  favoritesScreen: {
    /**
     * The intersection requires the common and the older keys together. A station can still
     * override a single one, as Vivanto does with actionTextDeletePodcast, because its own texts
     * are checked against the partial type.
     */
    miscellaneous: FavoritesTexts & OlderFavoritesTexts['miscellaneous'];
    /**
     * Contains the common screen reader texts and the three for programs, all of them required.
     */
    accessibility: FavoritesA11yTexts & OlderFavoritesTexts['accessibility'];
  };
};
