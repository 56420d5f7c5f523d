namespace Framework.Ads;

public enum AdLoadState { None, Loading, Loaded, FailedToLoad, LoadCanceled }

public enum AdShowState { Shown, Waiting, Opening, Showing, Closed, FailedToShow }
