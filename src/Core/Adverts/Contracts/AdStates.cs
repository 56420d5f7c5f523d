namespace Framework.Ads;

/// <summary>How far the loading of an advert has come.</summary>
public enum AdLoadState
{
    None, // nothing is loaded: nobody has asked yet, the last advert is used up, or the network has none to offer
    Loading,
    Loaded,
    FailedToLoad,
    LoadCanceled,
}

/// <summary>How far the showing of a full-screen advert has come.</summary>
public enum AdShowState
{
    Shown, // the advert was on the screen and has been closed
    Waiting, // nobody has asked for an advert to be shown
    Opening, // the network was asked to show the advert
    Showing, // the advert is on the screen
    Closed, // not used
    FailedToShow,
}
