using Framework.Extensions;

namespace Framework.Custom;

/// <summary>A wall that slowly takes the colour of a brush while the brush is moved over it.</summary>
[Saved]
public class WallPainting : Prop
{
    private const float PAINTING_SPEED = 0.5f; // how much of the wall's colour a brush changes in a second: all of it takes two

    public Zone paintZone = null!;
    public KeyTag? brushKeyTag; // the tag of all brushes
    public GameObject trailPrefab = null!; // the wet paint that a brush leaves behind
    public AudioClip? paintSound;

    // The wall's colour is a mixture of these two. A brush of another colour makes the present mixture the old colour.
    public float colorPercentage; // how much of the new colour is in the mixture, from 0 to 1
    public Color newColor = Color.White; // the colour of the brush that painted last
    public Color oldColor = Color.White; // the wall's colour before that brush

    private FlatLightReceiver? _receiver;
    private SpriteRenderer? _wall;
    private TrailRenderer _trail = null!;
    private AudioController? _sound;
    private Draggable? _brush; // the one that is over the wall

    protected override void Start()
    {
        _receiver = GetComponent<FlatLightReceiver>();
        _wall = GetComponent<SpriteRenderer>();
        _sound = this.AllocateHere(paintSound);
        GameObject trail = Clone(trailPrefab, Transform);
        trail.HideFlags = NEVER_SAVE;
        _trail = trail.GetRequiredComponent<TrailRenderer>();
        _trail.IsEmitting = false;

        WhenEntered(paintZone, StartPainting);
        WhileCarriedOver(paintZone, PaintWith);
        WhenLeft(paintZone, StopPainting);
    }

    private void StartPainting(Draggable thing)
    {
        bool isBrush = thing.keyTag != null && thing.keyTag == brushKeyTag;
        if (_brush != null || !isBrush) return;
        _brush = thing;
        Color color = thing.GetComponent<DataHolderColor>()?.GetValue() ?? newColor; // without a colour of its own, it paints like the last

        bool continuesLastColor = colorPercentage > 0 && AreSameButForAlpha(color, newColor);
        if (!continuesLastColor)
        {
            newColor = color;
            colorPercentage = 0;
            oldColor = _receiver?.GetOriginalColor(_wall) ?? oldColor;
        }

        _trail.StartColor = color;
        _trail.EndColor = color with { A = 0 };
        Transform brushPicture = thing.Transform.GetChild(0);
        AttachTrailTo(brushPicture);
        _trail.IsEmitting = true;
        _trail.Clear(); // the last trail may not have dried yet, and would be joined to this one
    }

    private void PaintWith(Draggable thing)
    {
        if (thing != _brush) return;
        if (colorPercentage < 1)
        {
            colorPercentage = MathF.Min(1, colorPercentage + Time.Delta * PAINTING_SPEED);
            _receiver?.SetOriginalColor(_wall, Color.Lerp(oldColor, newColor, colorPercentage));
        }
        if (_sound is { IsPlaying: false }) _sound.Play(0);
    }

    private void StopPainting(Draggable thing)
    {
        if (thing != _brush) return;
        _trail.IsEmitting = false;
        AttachTrailTo(Transform);
        _brush = null;
    }

    private static bool AreSameButForAlpha(Color a, Color b) => Maths.Approximately(a with { A = 1 }, b with { A = 1 });

    private void AttachTrailTo(Transform parent)
    {
        _trail.Transform.SetParent(parent, keepWorld: false);
        _trail.Transform.LocalPosition = Vector3.Zero;
    }
}
