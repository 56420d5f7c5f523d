namespace Framework.Ads;

/// <summary>
/// The base of all banners. A loaded banner stays hidden until the game shows it, even if its network wants to show it at once.
/// </summary>
public abstract class BannerAdBase(IAdSlot slot) : AdBase(slot), IBannerAd
{
    /// <summary>The game has shown the banner (true) or hidden it (false).</summary>
    public event Action<IBannerAd, bool>? VisibleStateChanged;

    public event Action? AdOpened;
    public event Action? AdClosed;

    public bool IsVisible { get; private set; }

    protected override string AlreadyLoadingMessage => "Banner already loading!";

    public bool Show()
    {
        if (!CanBeDisplayed)
        {
            LogNotReady();
            return false;
        }
        Slot.Show();
        IsVisible = true;
        VisibleStateChanged?.Invoke(this, true);
        RaiseOpened();
        return true;
    }

    public void Hide()
    {
        if (!IsVisible) return;
        Slot.Hide();
        IsVisible = false;
        VisibleStateChanged?.Invoke(this, false);
        AdClosed?.Invoke();
    }

    protected virtual void LogNotReady() => Log.Warning("Banner ad not yet ready!");

    /// <summary>Raises <see cref="AdOpened"/>.</summary>
    protected void RaiseOpened() => AdOpened?.Invoke();

    /// <summary>
    /// Takes a banner that the network has just loaded: hides it, and sets the state to <see cref="AdLoadState.Loaded"/>. Networks also
    /// load a new banner by themselves while the last one is on the screen. The last one then disappears, and only
    /// <see cref="AdBase.LoadStateChanged"/> is raised.
    /// </summary>
    protected void TakeLoadedBanner()
    {
        IsVisible = false;
        Slot.Hide();
        LoadState = AdLoadState.Loaded;
    }

    protected override void WhenDisabled() => Hide();
}
