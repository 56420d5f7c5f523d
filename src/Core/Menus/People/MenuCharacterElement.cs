using Framework.Extensions;

namespace Framework.UI;

/// <summary>One person's photograph in the strip, with their star.</summary>
[Saved]
public sealed partial class MenuCharacterElement : Behaviour
{
    /// <summary>In place of an index: the star was not set by going through the strip.</summary>
    public const int BY_THE_CHILD = -1;

    private const float duration = 0.3f; // of every fade, and of growing

    public DraggableSocketHandler? handler;
    public int menuIndex; // only the save format asks for it
    public bool favourite;
    public Image captureImage = null!;
    public bool wasLeftHandUp;
    public bool wasRightHandUp;
    [Saved] private Button? _favouriteButton;

    private LayoutElement _layoutElement = null!;
    private Image? _favOnImage;
    private Image? _favOffImage;
    private bool _isShowing;

    public event Action<MenuCharacterElement, int>? OnFavouriteSet;

    /// <summary>Its person was pulled out of the strip.</summary>
    public event Action<MenuCharacterElement>? OnElementRemoved;

    /// <summary>Canvas units added to the photograph's width.</summary>
    public int Spacing { get; set; } = 10;

    public CharacterController character { get; private set; } = null!;

    /// <summary>Its first two children show the star set and unset.</summary>
    public Button? FavouriteButton { get => _favouriteButton; set => _favouriteButton = value; }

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

    /// <summary>Takes the photograph, which needs two frames, and grows into the strip.</summary>
    /// <param name="scale">Canvas units for one of the world.</param>
    /// <param name="index">Its place in the strip.</param>
    public void Show(float scale, int index)
    {
        _isShowing = true;
        Stop();
        captureImage.KillTweens();
        captureImage.Color = captureImage.Color with { A = 0 };
        GameObject.IsActiveSelf = true;
        StartRoutine(IE_Show(scale, index));
    }

    /// <param name="animate">Shrinks to nothing, and is gone.</param>
    /// <param name="fade">The stars fade instead of vanishing.</param>
    public void Hide(bool animate, bool fade)
    {
        _isShowing = false;
        if (this == null || !GameObject.IsActiveInHierarchy) return;
        Stop();
        CallLater(nameof(CleanUp), duration);
        SetFavouriteButton(fade ? duration : 0, forceBothOff: true);
        if (animate) StartRoutine(ScaleLayout(0, duration));
    }

    public void CleanUp()
    {
        if (_isShowing || this == null || captureImage == null) return;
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

    public void ToggleFavourite() => SetFavorite(!favourite, BY_THE_CHILD, dispatchEvent: true);

    public void SetFavorite(bool fav, int index, bool dispatchEvent)
    {
        favourite = fav;
        SetFavouriteButton(duration, forceBothOff: false);
        if (dispatchEvent) OnFavouriteSet?.Invoke(this, index);
    }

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
        captureImage.Sprite = _photograph = CaptureCharacter(scale, out int width, out int height);
        captureImage.RectTransform.SizeDelta = new Vector2(width, height);
        captureImage.TweenAlpha(1, duration);
        SetFavouriteButton(0, forceBothOff: false);
        Transform.SiblingIndex = index;
        StartRoutine(ScaleLayout(width + Spacing, duration));
    }

    private IEnumerator ScaleLayout(float width, float speed)
    {
        float from = width == 0 ? _layoutElement.PreferredWidth : 0;
        for (float t = 0; t < 1;)
        {
            t = MathF.Min(t + Time.Delta / speed, 1);
            _layoutElement.PreferredWidth = float.Lerp(from, width, t * t / (2 * t * t - 2 * t + 1)); // eased in and out
            yield return Wait.NextFrame;
        }
        if (width == 0) Destroy(GameObject);
    }
}
