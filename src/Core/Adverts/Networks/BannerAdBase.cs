namespace Framework.Ads;

/// <summary>A banner that stays out of sight until it is to be shown, however its network would have it.</summary>
public abstract class BannerAdBase(IAdSlot slot) : AdBase(slot), IBannerAd
{
    public event Action<IBannerAd, bool>? VisibleStateChanged;

    public event Action? AdOpened;
    public event Action? AdClosed;

    public bool IsVisible { get; private set; }

    protected override string AlreadyLoading => "Banner already loading!";

    public bool Show()
    {
        if (!CanBeDisplayed)
        {
            SayNotReady();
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

    protected virtual void SayNotReady() => Log.Warning("Banner ad not yet ready!");

    protected void RaiseOpened() => AdOpened?.Invoke();

    /// <summary>Also when the network brings the next one by itself while one is on the screen.</summary>
    protected void TakeLoaded()
    {
        IsVisible = false;
        Slot.Hide();
        LoadState = AdLoadState.Loaded;
    }

    protected override void WhenDisabled() => Hide();
}
