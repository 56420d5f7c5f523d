using Framework.Extensions;

namespace Framework.Custom;

/// <summary>A place that gives whoever is in it, a fairy or anybody else, a dress of the next colour, or of the one before.</summary>
[Saved]
public class CorvelleTwoFairyColorChange : Prop
{
    public Socket FairyHolder = null!;
    public Color[] Colors = [];

    private LumaretGlisk? gliskScript; // who is in it,
    private CharacterBase? _guest; // or who else
    private int count; // the colour that she wears

    // A jacket covers a shirt, and a shirt the top of the trousers.
    private Outfit? Dress => _guest.OrNone()?.GetComponentsBelow<Outfit>().Where(worn => worn.character == _guest)
        .MaxBy(worn => worn.isJacket ? 2 : worn.isShirt ? 1 : 0);

    protected override void Start()
    {
        WhenReceived(FairyHolder, _ => Welcome());
        WhenRemoved(FairyHolder, _ =>
        {
            gliskScript = null;
            _guest = null;
        });
        Welcome(); // a load tells of nobody who is there already
    }

    public void ColorForward() => ChangeTo(count + 1);

    public void ColorBackwards() => ChangeTo(count - 1);

    // She may have come in one of these dresses; then a first press that gave her the same would seem to do nothing.
    private void Welcome()
    {
        SocketHandlerBase? visitor = FairyHolder.Elements.FirstOrDefault().OrNone();
        gliskScript = visitor?.GetComponent<LumaretGlisk>();
        _guest = visitor?.GetComponent<CharacterBase>();
        Color? worn = gliskScript?.defaultColor ?? Dress?.tintChannels.FirstOrDefault();
        if (Array.FindIndex(Colors, colour => colour == worn) is >= 0 and int known) count = known;
    }

    private void ChangeTo(int colour)
    {
        if (Colors.Length == 0 || (gliskScript == null && _guest == null)) return;
        count = (colour + Colors.Length) % Colors.Length;
        gliskScript.OrNone()?.ChangeColor(Colors[count]);
        if (Dress is not { } dress) return;
        dress.TintLayers(0, Colors[count]);
        dress.Equip(_guest); // only then does it show
    }
}
