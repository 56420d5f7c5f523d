using static Content.Pictures.Mountain;

namespace Content.Beauty;

/// <summary>A fleece on the floor that is charged with electricity. It makes people's hair stand on end.</summary>
public static class Fleeces
{
    private const float PIVOT_TO_PICTURES = 56; // pixels from the pivot of the hair down to that of its pictures

    private static readonly Asset<GameObject> _frizzyHair = new("Static hair", () =>
    {
        Piece wig = Piece.Wrap(new GameObject("Static hair")).LitByLamps();
        CharacterHair hair = wig.Add<CharacterHair>();
        Vector2 offset = Board.Offset(0, PIVOT_TO_PICTURES);
        hair.FallsBehind(wig.AddLayer("Back", StaticHairBack, Depth.HairBack).MovedTo(offset));
        hair.front = wig.AddLayer("Front", StaticHairFront, Depth.HairFront).MovedTo(offset).Renderer;
        hair.normalSprite = StaticHairFront;
        hair.safeSprite = StaticHairFront; // what the hair looks like when something presses it flat
        return wig.GameObject;
    });

    /// <summary>Adds the fleece. Whoever stands on it has frizzy hair until they leave it.</summary>
    public static Surface AddFleece(this Piece floor, float x, float y)
    {
        Piece wool = floor.AddGroup("Fleece", x, y);
        wool.Renderer.Sprite = Fleece;
        wool.Renderer.SortingOrder = -1; // behind whoever stands on it
        Surface fleece = new Surface(wool, left: -104, right: 104).MadeOf(Grounds.Carpet);
        ElectricHair charge = fleece.Add<ElectricHair>();
        charge.staticHairNew = _frizzyHair;
        DataHolderBool isOff = fleece.Add<DataHolderBool>();
        isOff.values = [false]; // the fleece is always charged
        charge.isOnDHB = isOff; // the name of this field says the opposite
        fleece.Landed.Sounds(Sounds.Mountain.Tingle);
        return fleece;
    }
}
