using Framework.Extensions;

namespace Framework.Custom;

/// <summary>A wall that takes the colour of the brush which is moved over it, within two seconds.</summary>
[Saved]
public class WallPainting : Prop
{
    private const float PAINTS = 0.5f; // of the wall, a second

    public Zone paintZone = null!;
    public KeyTag? brushKeyTag;
    public GameObject trailPrefab = null!;
    public AudioClip? paintSound;
    public float colorPercentage; // of the new colour
    public Color newColor = Color.White;
    public Color oldColor = Color.White;

    private FlatLightReceiver? _receiver;
    private SpriteRenderer? _wall;
    private TrailRenderer _trail = null!;
    private AudioController? _sound;
    private Draggable? _brush;

    protected override void Start()
    {
        _receiver = GetComponent<FlatLightReceiver>();
        _wall = GetComponent<SpriteRenderer>();
        _sound = this.AllocateHere(paintSound);
        GameObject trail = Clone(trailPrefab, Transform);
        trail.HideFlags = NEVER_SAVE;
        _trail = trail.GetRequiredComponent<TrailRenderer>();
        _trail.IsEmitting = false;

        WhenEntered(paintZone, Take);
        WhenCarriedOver(paintZone, PaintWith);
        WhenLeft(paintZone, PutAway);
    }

    private void Take(Draggable brush)
    {
        if (_brush != null || brush.keyTag == null || brush.keyTag != brushKeyTag) return;
        _brush = brush;
        Color color = brush.GetComponent<DataHolderColor>()?.GetValue() ?? newColor;

        // Before the first stroke, the wall has a colour of which nobody has told us.
        if (colorPercentage == 0 || !HaveOneHue(color, newColor))
        {
            newColor = color;
            colorPercentage = 0;
            oldColor = _receiver?.GetOriginalColor(_wall) ?? oldColor;
        }

        _trail.StartColor = color;
        _trail.EndColor = color with { A = 0 };
        LeadTrailTo(brush.Transform.GetChild(0));
        _trail.IsEmitting = true;
        _trail.Clear();
    }

    private void PaintWith(Draggable brush)
    {
        if (brush != _brush) return;
        if (colorPercentage < 1)
        {
            colorPercentage = MathF.Min(1, colorPercentage + Time.Delta * PAINTS);
            _receiver?.SetOriginalColor(_wall, Color.Lerp(oldColor, newColor, colorPercentage));
        }
        if (_sound is { IsPlaying: false }) _sound.Play(0);
    }

    private void PutAway(Draggable brush)
    {
        if (brush != _brush) return;
        _trail.IsEmitting = false;
        LeadTrailTo(Transform);
        _brush = null;
    }

    private static bool HaveOneHue(Color a, Color b) => Maths.Approximately(a with { A = 1 }, b with { A = 1 });

    private void LeadTrailTo(Transform leader)
    {
        _trail.Transform.SetParent(leader, keepWorld: false);
        _trail.Transform.LocalPosition = Vector3.Zero;
    }
}
