using static Content.Pictures.Mountain;

namespace Content.Beauty;

/// <summary>A fleece on the floor that is charged with electricity. It makes people's hair stand on end.</summary>
public static class Fleeces
{
    private const float HAIR_Y = 56; // pixels that the pictures of the hair lie below its pivot

    private static readonly Asset<GameObject> _frizzyHair = new("Static hair", () =>
    {
        Piece wig = Piece.Wrap(new GameObject("Static hair")).LitByLamps();
        CharacterHair hair = wig.Add<CharacterHair>();
        hair.FallsBehind(wig.AddLayer("Back", StaticHairBack, Depth.HairBack).MovedTo(Board.Offset(0, HAIR_Y)));
        hair.front = wig.AddLayer("Front", StaticHairFront, Depth.HairFront).MovedTo(Board.Offset(0, HAIR_Y)).Renderer;
        hair.normalSprite = StaticHairFront;
        hair.safeSprite = StaticHairFront;
        return wig.GameObject;
    });

    public static Surface AddFleece(this Piece floor, float x, float y)
    {
        Piece wool = floor.AddGroup("Fleece", x, y);
        wool.Renderer.Sprite = Fleece;
        wool.Renderer.SortingOrder = -1;
        Surface fleece = new Surface(wool, left: -104, right: 104).MadeOf(Grounds.Carpet);
        ElectricHair charge = fleece.Add<ElectricHair>();
        charge.staticHairNew = _frizzyHair;
        DataHolderBool isOff = fleece.Add<DataHolderBool>();
        isOff.values = [false];
        charge.isOnDHB = isOff; // despite the field's name, the fleece is charged while this holds false
        fleece.Landed.Sounds(Sounds.Mountain.Tingle);
        return fleece;
    }
}
