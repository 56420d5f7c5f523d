/// <summary>A panel on the wall that changes to its next colour whenever a finger presses it.</summary>
[Saved]
public class ColorChanging : Prop
{
    public SpriteRenderer[] renderers = []; // the pictures that are coloured
    public Color[] colors = []; // in the order in which they are shown; content gives the panel the first one
    public AudioClip? tapSound;

    private int _colorIndex; // the colour that is shown now
    private AudioController? _tap;

    protected override void Start()
    {
        _tap = this.AllocateHere(tapSound);
        if (renderers.Length > 0) _colorIndex = FindIndexOfColor(renderers[0]);
        WhenPressed(GetComponent<Clickable>(), ShowNext);
    }

    /// <summary>Finds the colour in which the child left the panel. Only the colour itself is saved, and not its index.</summary>
    private int FindIndexOfColor(SpriteRenderer renderer)
    {
        Color shown = renderer.GetUnlitColor();
        return Math.Max(Array.FindIndex(colors, color => Maths.Approximately(color, shown)), 0);
    }

    private void ShowNext()
    {
        if (colors.Length == 0) return;
        _colorIndex = (_colorIndex + 1) % colors.Length;
        foreach (SpriteRenderer renderer in renderers) renderer.FlatLightSpriteRendererSetColor(colors[_colorIndex]);
        _tap?.Play();
    }
}
