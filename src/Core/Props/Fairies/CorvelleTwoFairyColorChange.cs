using Framework.Extensions;

namespace Framework.Custom;

/// <summary>A place that gives the fairy who is in it a dress of the next colour, or of the one before.</summary>
[Saved]
public class CorvelleTwoFairyColorChange : Prop
{
    // Saved in this order, under these names.
    public Socket FairyHolder = null!;
    public Color[] Colors = [];

    private LumaretGlisk? gliskScript; // who is in it
    private int count;                 // the colour that she wears

    protected override void Start()
    {
        WhenReceived(FairyHolder, _ => Welcome());
        WhenRemoved(FairyHolder, _ => gliskScript = null);
        Welcome(); // a load tells of nobody who is there already
    }

    public void ColorForward() => Dress(count + 1);

    public void ColorBackwards() => Dress(count - 1);

    // She may have come in one of these dresses; then a first press that gave her the same would seem to do nothing.
    private void Welcome()
    {
        gliskScript = FairyHolder.Elements.FirstOrDefault().OrNone()?.GetComponent<LumaretGlisk>();
        if (gliskScript is not null && Array.IndexOf(Colors, gliskScript.defaultColor) is >= 0 and int worn) count = worn;
    }

    private void Dress(int colour)
    {
        if (gliskScript == null || Colors.Length == 0) return;
        count = (colour + Colors.Length) % Colors.Length;
        gliskScript.ChangeColor(Colors[count]);
    }
}
