using LanguageLocalization.Core;

namespace Framework.Custom;

/// <summary>A small window about another game of the family. It bounces out of the point that was tapped, and shrinks away.</summary>
[Saved]
public class StreetPopUp : Behaviour
{
    private const string COMING_SOON = "coming_soon";

    private static readonly Vector2 _signOfPublished = new(0, -4);

    public List<Image> SampleImages = [];
    public Image? Icon;
    public LocalizedText? GameName; // tells that the game is still to come
    public Sign? TallowaySign;
    public Button? OkButton;

    [NotSaved] public Action? OnHideCallback;

    private Routine? _routine;

    public RectTransform RectTransform => field ??= (RectTransform)Transform;

    public void SetIcon(Sprite? icon) => Icon?.Sprite = icon;

    /// <summary>Shows that game's newest icon, as soon as it is here.</summary>
    public async void SetIcon(AppStatusController app)
    {
        try
        {
            Sprite? icon = await app.LoadIconAsync() ?? app.GetInfoForPopup().Icon;
            if (this != null) SetIcon(icon);
        }
        catch (Exception error)
        {
            Debug.LogWarning($"{app.BundleId} keeps the icon that it came with. {error.Message}", this);
        }
    }

    public void SetComingSoonText(bool isPublished)
    {
        TallowaySign?.SetPosition(isPublished ? _signOfPublished : Vector2.Zero);
        GameName?.GameObject.IsActiveSelf = !isPublished;
        GameName?.Key = isPublished ? "" : COMING_SOON;
    }

    /// <summary>What the game has no picture for stays as it is.</summary>
    public void SetSampleImages(List<Sprite>? samples)
    {
        foreach ((Image image, Sprite sample) in SampleImages.Zip(samples ?? [])) image.Sprite = sample;
    }

    public virtual void Setup(
        GameObject parent, AppNavigationController door, StreetPopUpHandler.PopupAnimationProperties properties, Action? hidden) =>
        Setup(parent, (AppStatusController)door, properties, hidden);

    public virtual void Setup(
        GameObject parent, AppStatusController app, StreetPopUpHandler.PopupAnimationProperties properties, Action? hidden)
    {
        (_, Sprite? icon, List<Sprite>? samples) = app.GetInfoForPopup();
        Setup(icon, app.GameId, samples, app.IsAppPublished, app.BundleId, properties, hidden);
        SetIcon(app);
    }

    public void Setup(
        Sprite? icon, int gameId, List<Sprite>? samples, bool isPublished, string bundleId,
        StreetPopUpHandler.PopupAnimationProperties properties, Action? hidden)
    {
        OnHideCallback = hidden;
        SetComingSoonText(isPublished);
        SetIcon(icon);
        SetSampleImages(samples);
        SetOkButtonBehaviour(properties);
    }

    public void SetOkButtonBehaviour(StreetPopUpHandler.PopupAnimationProperties properties) => OkButton?.Clicked.AddListener(() =>
    {
        OkButton.IsInteractable = false;
        Restart(ref _routine, IE_Hide(properties));
    });

    public void Animate(StreetPopUpHandler.PopupAnimationProperties properties)
    {
        Restart(ref _routine, IE_Show(properties));
        OpenViews.Add(this, () => Restart(ref _routine, IE_Hide(properties)));
    }

    /// <summary>Leaves it as large as it is now.</summary>
    public void Stop()
    {
        if (_routine is null) return;
        StopRoutine(_routine);
        _routine = null;
        OnHideCallback?.Invoke();
    }

    public void DestroyMe()
    {
        if (this != null) DestroyNow(GameObject);
    }

    private IEnumerator IE_Show(StreetPopUpHandler.PopupAnimationProperties properties)
    {
        Scale(properties.EndScale, properties, Ease.OutBounce);
        yield return Wait.Seconds(properties.AnimationDuration + properties.WaitTime);
        yield return IE_Hide(properties);
    }

    private IEnumerator IE_Hide(StreetPopUpHandler.PopupAnimationProperties properties)
    {
        Scale(Vector2.Zero, properties, Ease.InBounce);
        yield return Wait.Seconds(properties.AnimationDuration);
        _routine = null;
        OnHideCallback?.Invoke();
        DestroyMe();
    }

    private void Scale(Vector2 to, StreetPopUpHandler.PopupAnimationProperties properties, Ease ease)
    {
        Transform.KillTweens();
        Transform.TweenScaleY(to.Y, properties.AnimationDuration).Eased(ease);
        Transform.TweenScaleX(to.X, properties.AnimationDuration).Eased(ease);
    }

    /// <summary>The family's mark on the window.</summary>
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
