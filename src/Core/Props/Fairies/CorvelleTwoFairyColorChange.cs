using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A place before a mirror with two buttons. They give whoever stands there, a fairy or a person, a dress of the next colour or of the one
/// before.
/// </summary>
[Saved]
public class CorvelleTwoFairyColorChange : Prop
{
    private const int MAIN_COLOR = 0; // the first of the colours in which an outfit can be dyed

    public Socket FairyHolder = null!; // the place before the mirror
    public Color[] Colors = []; // of the dresses, in the order in which the buttons show them

    // Who stands before the mirror: either a fairy, or a person, or nobody.
    private LumaretGlisk? _fairy;
    private CharacterBase? _person;

    private int _colorIndex; // in Colors: the dress that was given last

    protected override void Start()
    {
        WhenReceived(FairyHolder, _ => Welcome());
        WhenRemoved(FairyHolder, _ =>
        {
            _fairy = null;
            _person = null;
        });
        Welcome(); // somebody may have stood there when the room was saved
    }

    /// <summary>Gives whoever stands before the mirror a dress of the next colour.</summary>
    public void ColorForward() => ChangeTo(_colorIndex + 1);

    /// <summary>Gives whoever stands before the mirror a dress of the colour before.</summary>
    public void ColorBackwards() => ChangeTo(_colorIndex - 1);

    /// <summary>
    /// Finds out who stands before the mirror. If they already wear one of the colours, the buttons go on from that colour, so that the
    /// first press changes their dress.
    /// </summary>
    private void Welcome()
    {
        SocketHandlerBase? visitor = FairyHolder.Elements.FirstOrDefault().OrNone();
        _fairy = visitor?.GetComponent<LumaretGlisk>();
        _person = visitor?.GetComponent<CharacterBase>();
        Color? wornColor = _fairy is not null ? _fairy.defaultColor : FindOuterClothes()?.tintChannels.FirstOrDefault();
        int wornIndex = Array.FindIndex(Colors, color => color == wornColor);
        if (wornIndex >= 0) _colorIndex = wornIndex;
    }

    private void ChangeTo(int colorIndex)
    {
        bool isSomebodyThere = _fairy != null || _person != null;
        if (Colors.Length == 0 || !isSomebodyThere) return;
        _colorIndex = (colorIndex + Colors.Length) % Colors.Length; // after the last colour comes the first, and the other way round
        _fairy.OrNone()?.ChangeColor(Colors[_colorIndex]);
        if (FindOuterClothes() is not { } clothes) return;
        clothes.TintLayers(MAIN_COLOR, Colors[_colorIndex]);
        clothes.Equip(_person); // a new tint shows only once the clothes are put on again
    }

    /// <summary>Finds what covers the upper body of the person: a jacket, or else a shirt, or else whatever they wear.</summary>
    private Outfit? FindOuterClothes()
    {
        if (_person == null) return null;
        List<Outfit> worn = _person.GetComponentsBelow<Outfit>().FindAll(outfit => outfit.character == _person);
        return worn.Find(outfit => outfit.isJacket) ?? worn.Find(outfit => outfit.isShirt) ?? worn.FirstOrDefault();
    }
}
