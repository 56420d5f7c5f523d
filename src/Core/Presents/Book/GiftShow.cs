namespace Framework.Core;

/// <summary>
/// Shows a new sticker to the child: it grows in the middle of the screen in front of turning rays, and then flies to its place.
/// </summary>
public class GiftShow : Behaviour
{
    private const float FADE_SECONDS = 1;
    private const float BACKGROUND_OPACITY = 0.5f;

    public Transform itemParent = null!; // where the sticker appears
    public List<Rotator> rotators = [];
    public Transform enterEffect = null!; // grows where the sticker has landed, but can't be seen: see EndEffect

    // How each part changes over showoffTime.
    public AnimationCurve scaleCurveRay = new(); // the size of the rays
    public AnimationCurve scaleCurveItem = new(); // the size of the sticker; its last value is replaced by the size in the sticker's place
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

    /// <param name="item">The sticker. It is destroyed in the end.</param>
    /// <param name="position">Where in the world the sticker lands.</param>
    /// <param name="endScale">The sticker's size where it lands.</param>
    /// <param name="doEffect">Not used.</param>
    /// <param name="resetPivotAndAnchor">Whether the sticker lands by its own pivot. Otherwise it lands by its middle.</param>
    public void Play(Transform item, Vector3 position, float endScale, bool doEffect, bool resetPivotAndAnchor)
    {
        if (isPlaying) return;
        GameObject.IsActiveSelf = true;
        _landing = Transform.ToLocal(position);
        darkBG = darkBG.OrNone() ?? GetComponentBelow<Image>();
        darkBG?.TweenAlpha(BACKGROUND_OPACITY, FADE_SECONDS);
        foreach (Rotator rotator in rotators) rotator.Start(showoffTime, scaleCurveRay);

        itemParent.DestroyChildren();
        item.SetParent(itemParent, keepWorld: false);
        Centre((RectTransform)item, resetPivotAndAnchor);
        enterEffect.LocalScale = itemParent.LocalScale = Vector3.Zero;
        scaleCurveItem.MoveKey(scaleCurveItem.Keys.Count - 1, scaleCurveItem.Keys[^1] with { Value = endScale });
        itemParent.TweenScale(1, showoffTime).Eased(scaleCurveItem);

        SoundManager.GetSoundManager()?.Play(audioClip);
        _stickerImages = item.GetComponentsBelow<Image>();
        foreach (Image image in _stickerImages) image.TakesHits = false; // so that the child can go on playing behind the sticker
        Tweens.Value(item, 0, 1, showoffTime, progress => item.Position = Vector3.Lerp(itemParent.Position, WorldLanding, progress))
            .Eased(positionCurve).WhenComplete(EndEffect);
        isPlaying = true;
        onShow?.Invoke();
    }

    /// <summary>Fades out the sticker and what lies behind it. The show ends a while later.</summary>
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

    /// <summary>Puts the sticker into the middle of its parent.</summary>
    /// <param name="returnsToPivot">Whether the sticker gets its own pivot and anchors back on its way.</param>
    private void Centre(RectTransform item, bool returnsToPivot)
    {
        if (returnsToPivot)
        {
            // These tweens end at the present values, and begin at those that are set below.
            item.TweenAnchorMin(item.AnchorMin, showoffTime).Eased(positionCurve);
            item.TweenAnchorMax(item.AnchorMax, showoffTime).Eased(positionCurve);
            item.TweenPivot(item.Pivot, showoffTime).Eased(positionCurve);
        }
        item.AnchorMin = item.AnchorMax = item.Pivot = new Vector2(0.5f);
        item.LocalPosition = Vector3.Zero;
        item.LocalScale = Vector3.One;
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
