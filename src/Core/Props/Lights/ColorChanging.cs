/// <summary>A panel that shows its next colour at each touch.</summary>
[Saved]
public class ColorChanging : Prop
{
    public SpriteRenderer[] renderers = [];
    public Color[] colors = []; // the first is the one that it is made with
    public AudioClip? tapSound;

    private int currentcolorIndex;
    private AudioController? _tap;

    protected override void Start()
    {
        _tap = this.AllocateHere(tapSound);
        if (renderers.Length > 0) FindColorOf(renderers[0]);
        WhenPressed(GetComponent<Clickable>(), ShowNext);
    }

    // As the child left it: going on from the first, a touch might change nothing.
    private void FindColorOf(SpriteRenderer renderer)
    {
        Color shown = renderer.GetUnlitColor();
        currentcolorIndex = Math.Max(Array.FindIndex(colors, color => Maths.Approximately(color, shown)), 0);
    }

    private void ShowNext()
    {
        if (colors.Length == 0) return;
        currentcolorIndex = (currentcolorIndex + 1) % colors.Length;
        foreach (SpriteRenderer renderer in renderers) renderer.FlatLightSpriteRendererSetColor(colors[currentcolorIndex]);
        _tap?.Play();
    }
}
