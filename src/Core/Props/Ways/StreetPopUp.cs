using LanguageLocalization.Core;

namespace Framework.Custom;

/// <summary>
/// A small window about a game of the family that cannot be opened yet. It bounces out of the sign that was tapped, shows the game's icon
/// and a few pictures, and shrinks away again.
/// </summary>
/// <remarks>
/// Call one of the <c>Setup</c> methods once, and then <see cref="Animate"/>. The window closes by itself. <see cref="CloseAtOnce"/> closes
/// it earlier. <see cref="Stop"/> and <see cref="DestroyMe"/> each do only one half of that.
/// </remarks>
[Saved]
public class StreetPopUp : Behaviour
{
    private const string COMING_SOON = "coming_soon"; // the key of the text

    private static readonly Vector2 _signOffsetWhenPublished = new(0, -4); // pixels

    public List<Image> SampleImages = [];
    public Image? Icon;
    public LocalizedText? GameName; // shows the words "coming soon", and not a name (the field is saved, so it can't be renamed)
    public Sign? TallowaySign;
    public Button? OkButton;

    /// <summary>Is called when the window has closed, or when <see cref="Stop"/> has ended its opening or closing.</summary>
    [NotSaved] public Action? OnHideCallback;

    private Routine? _motion; // opens and later closes the window, or only closes it; null once the window has closed

    public RectTransform RectTransform => field ??= (RectTransform)Transform;

    public void SetIcon(Sprite? icon) => Icon?.Sprite = icon;

    /// <summary>Shows the app's newest icon once it is downloaded. If that fails, the present icon stays.</summary>
    public async void SetIcon(AppStatusController app)
    {
        try
        {
            Sprite? icon = await app.LoadIconAsync() ?? app.GetInfoForPopup().Icon;
            if (this != null) SetIcon(icon); // the window may have closed during the download
        }
        catch (Exception error)
        {
            Debug.LogWarning($"{app.BundleId} keeps the icon that it came with. {error.Message}", this);
        }
    }

    /// <summary>Shows the words "coming soon" unless the game is published.</summary>
    public void SetComingSoonText(bool isPublished)
    {
        TallowaySign?.SetPosition(isPublished ? _signOffsetWhenPublished : Vector2.Zero);
        GameName?.GameObject.IsActiveSelf = !isPublished;
        GameName?.Key = isPublished ? "" : COMING_SOON;
    }

    /// <summary>Shows these pictures of the game. If there are too few, the remaining frames keep the pictures that they have.</summary>
    public void SetSampleImages(List<Sprite>? samples)
    {
        foreach ((Image image, Sprite sample) in SampleImages.Zip(samples ?? [])) image.Sprite = sample;
    }

    /// <summary>Shows what is known of the game behind a door.</summary>
    /// <param name="parent">Not used here. Subclasses may need it.</param>
    public virtual void Setup(
        GameObject parent, AppNavigationController door, StreetPopUpHandler.PopupAnimationProperties properties, Action? onHidden) =>
        Setup(parent, (AppStatusController)door, properties, onHidden);

    /// <summary>Shows what is known of a game.</summary>
    /// <param name="parent">Not used here. Subclasses may need it.</param>
    public virtual void Setup(
        GameObject parent, AppStatusController app, StreetPopUpHandler.PopupAnimationProperties properties, Action? onHidden)
    {
        (_, Sprite? icon, List<Sprite>? samples) = app.GetInfoForPopup();
        Setup(icon, app.GameId, samples, app.IsAppPublished, app.BundleId, properties, onHidden);
        SetIcon(app); // replaces the icon once a newer one is downloaded
    }

    /// <summary>Fills the window, and sets up its button. Call this once for each window.</summary>
    /// <param name="gameId">Not used.</param>
    /// <param name="bundleId">Not used.</param>
    public void Setup(
        Sprite? icon, int gameId, List<Sprite>? samples, bool isPublished, string bundleId,
        StreetPopUpHandler.PopupAnimationProperties properties, Action? onHidden)
    {
        OnHideCallback = onHidden;
        SetComingSoonText(isPublished);
        SetIcon(icon);
        SetSampleImages(samples);
        SetOkButtonBehaviour(properties);
    }

    /// <summary>Lets the button close the window. Call this once for each window, because each call adds another listener.</summary>
    public void SetOkButtonBehaviour(StreetPopUpHandler.PopupAnimationProperties properties)
    {
        OkButton?.Clicked.AddListener(() =>
        {
            OkButton.IsInteractable = false;
            StartHiding(properties);
        });
    }

    /// <summary>Opens the window, and closes it by itself after a while.</summary>
    public void Animate(StreetPopUpHandler.PopupAnimationProperties properties)
    {
        Restart(ref _motion, IE_Show(properties));
        OpenViews.Add(this, () => StartHiding(properties)); // until the window is destroyed
    }

    /// <summary>
    /// Ends the motion of the window, and calls <see cref="OnHideCallback"/>. The window itself is still there: see <see
    /// cref="CloseAtOnce"/>.
    /// </summary>
    public void Stop()
    {
        if (_motion is null) return;
        StopRoutine(_motion);
        _motion = null;
        OnHideCallback?.Invoke();
    }

    /// <summary>Removes the window at once. Does nothing if the window is gone already.</summary>
    public void DestroyMe()
    {
        if (this != null) DestroyNow(GameObject);
    }

    /// <summary>Removes the window without its closing motion, and calls <see cref="OnHideCallback"/> first.</summary>
    internal void CloseAtOnce()
    {
        Stop();
        DestroyMe();
    }

    private void StartHiding(StreetPopUpHandler.PopupAnimationProperties properties) => Restart(ref _motion, IE_Hide(properties));

    private IEnumerator IE_Show(StreetPopUpHandler.PopupAnimationProperties properties)
    {
        ScaleTo(properties.EndScale, properties.AnimationDuration, Ease.OutBounce);
        yield return Wait.Seconds(properties.AnimationDuration + properties.WaitTime);
        yield return IE_Hide(properties);
    }

    private IEnumerator IE_Hide(StreetPopUpHandler.PopupAnimationProperties properties)
    {
        ScaleTo(Vector2.Zero, properties.AnimationDuration, Ease.InBounce);
        yield return Wait.Seconds(properties.AnimationDuration);
        _motion = null;
        OnHideCallback?.Invoke();
        DestroyMe();
    }

    private void ScaleTo(Vector2 scale, float seconds, Ease ease)
    {
        Transform.KillTweens();
        Transform.TweenScaleY(scale.Y, seconds).Eased(ease);
        Transform.TweenScaleX(scale.X, seconds).Eased(ease);
    }

    /// <summary>
    /// The family's mark on the window. It is lower without the words "coming soon", which are hidden for a published game.
    /// </summary>
    [Saved]
    public class Sign
    {
        public GameObject? GameObject;

        private RectTransform? _rectTransform;

        public void SetPosition(Vector2 position)
        {
            _rectTransform ??= GameObject?.GetComponent<RectTransform>();
            _rectTransform?.AnchoredPosition = position;
        }
    }
}
