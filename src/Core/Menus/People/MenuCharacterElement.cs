using Framework.Extensions;

namespace Framework.UI;

/// <summary>
/// One person's photograph in the people strip, with a star that makes them a favourite. The file <c>Photograph</c> takes the photograph,
/// and <c>Dragging</c> answers a finger that moves over it.
/// </summary>
[Saved]
public sealed partial class MenuCharacterElement : Behaviour
{
    /// <summary>The index for <see cref="SetFavorite"/>. Nothing uses that index.</summary>
    public const int NO_INDEX = -1;

    private const float FADE_SECONDS = 0.3f; // also how long a photograph grows and shrinks

    public DraggableSocketHandler? handler; // of the person
    public int menuIndex; // only the save format asks for it
    public bool favourite;
    public Image captureImage = null!; // shows the photograph

    // Whether the person's arm was bent to hold something before they posed for the photograph.
    public bool wasLeftHandUp;
    public bool wasRightHandUp;

    [Saved] private Button? _favouriteButton;

    private LayoutElement _layoutElement = null!; // its width is the space that the photograph takes in the strip
    private Image? _favOnImage; // the star of a favourite
    private Image? _favOffImage; // the star of anybody else
    private bool _isShowing; // since the last call of Show, until Hide

    /// <summary>The star was set or taken away. The number is the unused index of <see cref="SetFavorite"/>.</summary>
    public event Action<MenuCharacterElement, int>? OnFavouriteSet;

    /// <summary>The person was pulled out of the strip, which now destroys this photograph.</summary>
    public event Action<MenuCharacterElement>? OnElementRemoved;

    /// <summary>The space between this photograph and the next, in the canvas's units.</summary>
    public int Spacing { get; set; } = 10;

    public CharacterController character { get; private set; } = null!;

    /// <summary>The button with the star. Its first child is the star of a favourite, and its second that of anybody else.</summary>
    public Button? FavouriteButton { get => _favouriteButton; set => _favouriteButton = value; }

    /// <param name="menuIndex">Only the save format asks for it.</param>
    /// <param name="favOnSprite">The star of a favourite.</param>
    /// <param name="favOffSprite">The star of anybody else.</param>
    public void Init(CharacterController character, int menuIndex, Sprite? favOnSprite, Sprite? favOffSprite)
    {
        this.character = character;
        this.menuIndex = menuIndex;
        handler = character.GetComponent<DraggableSocketHandler>();
        GameObject.IsActiveSelf = false;
        Transform.LocalScale = Vector3.One;
        _layoutElement = GetRequiredComponent<LayoutElement>();
        _scrollRect = GetComponentAbove<ScrollView>(includeInactive: true);
        if (_favouriteButton != null) InitFavouriteButton(favOnSprite, favOffSprite);
    }

    protected override void WhenDisabled() => PutCharacterBack();

    protected override void WhenDestroyed() => DestroyPhotograph();

    /// <summary>Takes the photograph, which needs two frames, and makes space for it in the strip.</summary>
    /// <param name="scale">The canvas's units for one unit of the room.</param>
    /// <param name="index">The photograph's place in the strip.</param>
    public void Show(float scale, int index)
    {
        _isShowing = true;
        Stop();
        captureImage.KillTweens();
        captureImage.Color = captureImage.Color with { A = 0 };
        GameObject.IsActiveSelf = true;
        StartRoutine(IE_Show(scale, index));
    }

    /// <summary>Takes the photograph away. It is switched off after the time of a fade.</summary>
    /// <param name="animate">Whether to close its gap in the strip, and then destroy this object.</param>
    /// <param name="fade">Whether the star fades. Otherwise it vanishes at once.</param>
    public void Hide(bool animate, bool fade)
    {
        _isShowing = false;
        bool isDestroyed = this == null;
        if (isDestroyed || !GameObject.IsActiveInHierarchy) return;
        Stop();
        CallLater(nameof(CleanUp), FADE_SECONDS);
        SetFavouriteButton(fade ? FADE_SECONDS : 0, forceBothOff: true);
        if (animate) StartRoutine(IE_CloseGap());
    }

    /// <summary>Switches the photograph off, unless it was shown again since it was hidden.</summary>
    public void CleanUp()
    {
        bool isDestroyed = this == null;
        if (_isShowing || isDestroyed || captureImage == null) return;
        GameObject.IsActiveSelf = false;
        DestroyPhotograph();
    }

    public void InitFavouriteButton(Sprite? onSprite, Sprite? offSprite)
    {
        _favouriteButton!.Clicked.AddListener(ToggleFavourite);
        _favOnImage = _favouriteButton.Transform.GetChild(0).GetComponent<Image>();
        _favOffImage = _favouriteButton.Transform.GetChild(1).GetComponent<Image>();
        _favOnImage?.Sprite = onSprite;
        _favOffImage?.Sprite = offSprite;
    }

    public void ToggleFavourite() => SetFavorite(!favourite, NO_INDEX, dispatchEvent: true);

    /// <summary>Gives the person a star, or takes it away.</summary>
    /// <param name="index">Not used, but passed on to <see cref="OnFavouriteSet"/>.</param>
    /// <param name="dispatchEvent">Whether to raise <see cref="OnFavouriteSet"/>.</param>
    public void SetFavorite(bool fav, int index, bool dispatchEvent)
    {
        favourite = fav;
        SetFavouriteButton(FADE_SECONDS, forceBothOff: false);
        if (dispatchEvent) OnFavouriteSet?.Invoke(this, index);
    }

    /// <summary>Shows the star of a favourite, or that of anybody else.</summary>
    /// <param name="duration">Seconds that the change takes.</param>
    /// <param name="forceBothOff">Shows neither of the two.</param>
    public void SetFavouriteButton(float duration, bool forceBothOff)
    {
        Fade(_favOnImage, favourite && !forceBothOff);
        Fade(_favOffImage, !favourite && !forceBothOff);

        void Fade(Image? star, bool isShown)
        {
            star.KillTweens();
            star.OrNone()?.TweenAlpha(isShown ? 1 : 0, duration);
        }
    }

    /// <summary>Stops whatever this photograph is doing. If the person is posing for it, they are put back.</summary>
    private void Stop()
    {
        StopAllRoutines();
        PutCharacterBack();
    }

    private IEnumerator IE_Show(float scale, int index)
    {
        yield return Wait.NextFrame;
        if (character == null) yield break;
        PrepareCharacter();
        yield return Wait.NextFrame;
        if (character == null) yield break;

        DestroyPhotograph();
        _photograph = CaptureCharacter(scale, out int width, out int height);
        captureImage.Sprite = _photograph;
        captureImage.RectTransform.SizeDelta = new Vector2(width, height);
        captureImage.TweenAlpha(1, FADE_SECONDS);
        SetFavouriteButton(duration: 0, forceBothOff: false);
        Transform.SiblingIndex = index;
        StartRoutine(IE_ChangeWidth(from: 0, to: width + Spacing));
    }

    private IEnumerator IE_CloseGap()
    {
        IEnumerator shrinking = IE_ChangeWidth(from: _layoutElement.PreferredWidth, to: 0);
        while (shrinking.MoveNext()) yield return shrinking.Current;
        Destroy(GameObject);
    }

    /// <summary>Changes the space that the photograph takes in the strip, in the canvas's units.</summary>
    private IEnumerator IE_ChangeWidth(float from, float to)
    {
        float progress = 0;
        while (progress < 1)
        {
            progress = MathF.Min(progress + Time.Delta / FADE_SECONDS, 1);
            _layoutElement.PreferredWidth = float.Lerp(from, to, SlowAtBothEnds(progress));
            yield return Wait.NextFrame;
        }
    }

    private static float SlowAtBothEnds(float progress)
    {
        float squared = progress * progress;
        return squared / (2 * squared - 2 * progress + 1);
    }
}
