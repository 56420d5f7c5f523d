namespace Framework.Core;

/// <summary>
/// Shows a new sticker to the child: it grows in the middle of the screen in front of turning rays, and then flies to its place.
/// </summary>
/// <remarks>
/// The sticker lands after <see cref="showoffTime"/>. Then everything fades out, and the show ends after as much time again.
/// </remarks>
public class GiftShow : Behaviour
{
    private const float FADE_SECONDS = 1;
    private const float BACKGROUND_OPACITY = 0.5f;

    public Transform itemParent = null!; // where the sticker appears
    public List<Rotator> rotators = [];
    public Transform enterEffect = null!; // lies where the sticker has landed; it stays clear, and only counts the time until the end

    // How each part changes over showoffTime.
    public AnimationCurve scaleCurveRay = new(); // the size of the rays
    public AnimationCurve scaleCurveItem = new(); // the size of the sticker; each show sets the last value anew
    public AnimationCurve positionCurve = new(); // the sticker's way from the middle of the screen to its place

    public float showoffTime = 2; // seconds until the sticker lands
    public bool isPlaying;
    public AudioClip? audioClip;
    public Image? darkBG; // lies behind the sticker; if it isn't set, the first picture below this object is taken

    private Vector3 _landing; // relative to this object, because the screen moves with the camera
    private List<Image> _stickerImages = [];

    public event Action? onShow;
    public event Action? onHide;

    private Vector3 WorldLanding => Transform.ToWorld(_landing);

    /// <summary>Shows a sticker, unless another one is being shown.</summary>
    /// <param name="item">The sticker. It is destroyed in the end.</param>
    /// <param name="position">Where in the world the sticker lands.</param>
    /// <param name="endScale">The sticker's size where it lands.</param>
    /// <param name="doEffect">Changes nothing.</param>
    /// <param name="landsByOwnPivot">Whether the sticker's pivot comes to the landing. If not, the middle of the sticker does.</param>
    public void Play(Transform item, Vector3 position, float endScale, bool doEffect, bool landsByOwnPivot)
    {
        if (isPlaying) return;
        GameObject.IsActiveSelf = true;
        _landing = Transform.ToLocal(position);
        ShowBackground();
        itemParent.DestroyChildren();
        item.SetParent(itemParent, keepWorld: false);
        Centre((RectTransform)item, landsByOwnPivot);
        Grow(endScale);
        SoundManager.GetSoundManager()?.Play(audioClip);
        LetFly(item);
        isPlaying = true;
        onShow?.Invoke();
    }

    /// <summary>Fades out the sticker and what lies behind it. The show ends <see cref="showoffTime"/> later.</summary>
    public void EndEffect()
    {
        darkBG?.TweenAlpha(0, FADE_SECONDS);
        foreach (Image image in _stickerImages) image.TweenAlpha(0, FADE_SECONDS);

        enterEffect.Position = WorldLanding;
        enterEffect.LocalScale = Vector3.One;
        enterEffect.TweenScale(2, showoffTime).WhenComplete(Stop);
        foreach (Image image in enterEffect.GetComponentsBelow<Image>()) image.Color = image.Color.WithAlpha(0);
    }

    public void Stop()
    {
        itemParent.DestroyChildren();
        foreach (Rotator rotator in rotators) rotator.transform.KillTweens();
        isPlaying = false;
        onHide?.Invoke();
        GameObject.IsActiveSelf = false;
    }

    private void ShowBackground()
    {
        darkBG = darkBG.OrNone() ?? GetComponentBelow<Image>();
        darkBG?.TweenAlpha(BACKGROUND_OPACITY, FADE_SECONDS);
        foreach (Rotator rotator in rotators) rotator.Start(showoffTime, scaleCurveRay);
    }

    /// <summary>Puts the sticker into the middle of its parent.</summary>
    /// <param name="returnsToPivot">Whether the sticker gets its own pivot and anchors back on its way.</param>
    private void Centre(RectTransform item, bool returnsToPivot)
    {
        Vector2 ownPivot = item.Pivot;
        Vector2 ownAnchorMax = item.AnchorMax;
        Vector2 ownAnchorMin = item.AnchorMin;

        var middle = new Vector2(0.5f);
        item.Pivot = middle;
        item.AnchorMax = middle;
        item.AnchorMin = middle;
        item.LocalPosition = Vector3.Zero;
        item.LocalScale = Vector3.One;

        if (!returnsToPivot) return;
        item.TweenAnchorMin(ownAnchorMin, showoffTime).Eased(positionCurve);
        item.TweenAnchorMax(ownAnchorMax, showoffTime).Eased(positionCurve);
        item.TweenPivot(ownPivot, showoffTime).Eased(positionCurve);
    }

    /// <summary>Lets the sticker grow from nothing.</summary>
    private void Grow(float endScale)
    {
        itemParent.LocalScale = Vector3.Zero;
        enterEffect.LocalScale = Vector3.Zero;
        int lastKey = scaleCurveItem.Keys.Count - 1;
        scaleCurveItem.MoveKey(lastKey, scaleCurveItem.Keys[lastKey] with { Value = endScale });
        itemParent.TweenScale(1, showoffTime).Eased(scaleCurveItem);
    }

    private void LetFly(Transform item)
    {
        _stickerImages = item.GetComponentsBelow<Image>();
        foreach (Image image in _stickerImages) image.TakesHits = false; // so that the child can go on playing behind the sticker
        Tweens.Value(item, 0, 1, showoffTime, progress => item.Position = Vector3.Lerp(itemParent.Position, WorldLanding, progress))
            .Eased(positionCurve).WhenComplete(EndEffect);
    }

    /// <summary>A wheel of rays behind the sticker.</summary>
    public class Rotator
    {
        public Transform transform = null!;
        public float duration; // seconds for one turn

        /// <param name="growthSeconds">How long the rays take to grow.</param>
        /// <param name="growth">How the size of the rays changes meanwhile.</param>
        internal void Start(float growthSeconds, AnimationCurve growth)
        {
            transform.LocalScale = Vector3.Zero;
            transform.TweenScale(1, growthSeconds).Eased(growth);
            transform.TweenLocalRotation(360, duration, mode: RotateMode.AddedAboutLocalAxes).Eased(Ease.Linear).Looping();
        }
    }
}
