namespace Framework.Core;

/// <summary>A new sticker's entrance: it swells in front of turning rays, and flies to its place.</summary>
public class GiftShow : Behaviour
{
    private const float FADE = 1; // seconds
    private const float DARKNESS = 0.5f; // of what lies behind

    public Transform itemParent = null!;
    public List<Rotator> rotators = [];
    public Transform enterEffect = null!; // marks the landing
    public AnimationCurve scaleCurveRay = new();
    public AnimationCurve scaleCurveItem = new();
    public AnimationCurve positionCurve = new();
    public float showoffTime = 2;
    public bool isPlaying;
    public AudioClip? audioClip;
    public Image? darkBG; // by default the first image

    private Vector3 effectPosition; // in this object's own space, for the canvas travels with the camera
    private List<Image> images = [];

    public event Action? onShow;
    public event Action? onHide;

    private Vector3 Landing => Transform.ToWorld(effectPosition);

    /// <param name="item">Is destroyed at the end.</param>
    /// <param name="position">Where in the world it lands.</param>
    /// <param name="endScale">Its size there.</param>
    /// <param name="doEffect">Changes nothing.</param>
    /// <param name="resetPivotAndAnchor">It lands by its own pivot, and not by its middle.</param>
    public void Play(Transform item, Vector3 position, float endScale, bool doEffect, bool resetPivotAndAnchor)
    {
        if (isPlaying) return;
        GameObject.IsActiveSelf = true;
        effectPosition = Transform.ToLocal(position);
        darkBG = darkBG.OrNone() ?? GetComponentBelow<Image>();
        darkBG?.TweenAlpha(DARKNESS, FADE);
        foreach (Rotator rotator in rotators) rotator.Start(showoffTime, scaleCurveRay);

        itemParent.DestroyChildren();
        item.SetParent(itemParent, keepWorld: false);
        Centre((RectTransform)item, resetPivotAndAnchor);
        enterEffect.LocalScale = itemParent.LocalScale = Vector3.Zero;
        scaleCurveItem.MoveKey(scaleCurveItem.Keys.Count - 1, scaleCurveItem.Keys[^1] with { Value = endScale });
        itemParent.TweenScale(1, showoffTime).Eased(scaleCurveItem);

        SoundManager.GetSoundManager()?.Play(audioClip);
        images = item.GetComponentsBelow<Image>();
        foreach (Image image in images) image.TakesHits = false; // the child plays on
        Tweens.Value(item, 0, 1, showoffTime, way => item.Position = Vector3.Lerp(itemParent.Position, Landing, way))
            .Eased(positionCurve).WhenComplete(EndEffect);
        isPlaying = true;
        onShow?.Invoke();
    }

    public void EndEffect()
    {
        darkBG?.TweenAlpha(0, FADE);
        foreach (Image image in images) image.TweenAlpha(0, FADE);

        images = enterEffect.GetComponentsBelow<Image>();
        enterEffect.Position = Landing;
        enterEffect.LocalScale = Vector3.One;
        enterEffect.TweenScale(2, showoffTime).WhenComplete(Stop);
        foreach (Image image in images) image.Color = image.Color.WithAlpha(0);
    }

    public void Stop()
    {
        itemParent.DestroyChildren();
        foreach (Rotator rotator in rotators) rotator.transform.KillTweens();
        isPlaying = false;
        onHide?.Invoke();
        GameObject.IsActiveSelf = false;
    }

    private void Centre(RectTransform item, bool glidesBack)
    {
        if (glidesBack)
        {
            item.TweenAnchorMin(item.AnchorMin, showoffTime).Eased(positionCurve);
            item.TweenAnchorMax(item.AnchorMax, showoffTime).Eased(positionCurve);
            item.TweenPivot(item.Pivot, showoffTime).Eased(positionCurve);
        }
        item.AnchorMin = item.AnchorMax = item.Pivot = new Vector2(0.5f);
        item.LocalPosition = Vector3.Zero;
        item.LocalScale = Vector3.One;
    }

    /// <summary>A wheel of rays.</summary>
    public class Rotator
    {
        public Transform transform = null!;
        public float duration; // of one turn

        internal void Start(float growsFor, AnimationCurve growth)
        {
            transform.LocalScale = Vector3.Zero;
            transform.TweenScale(1, growsFor).Eased(growth);
            transform.TweenLocalRotation(360, duration, mode: RotateMode.AddedAboutLocalAxes).Eased(Ease.Linear).Looping();
        }
    }
}
