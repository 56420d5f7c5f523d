using static Content.Pictures.Mountain;

namespace Content.Beauty;

/// <summary>A fleece that crackles under one's feet: the hair of whoever stands on it stands on end.</summary>
public static class Fleeces
{
    private const float BELOW_ITS_PLACE = 56; // pixels, from the middle of the head to the chin

    private static readonly Asset<GameObject> _frizz = new("Static hair", () =>
    {
        Piece wig = Piece.Wrap(new GameObject("Static hair")).Lit();
        CharacterHair hair = wig.Add<CharacterHair>();
        hair.FallsBehind(wig.Layer("Back", StaticHairBack, Depth.HairBack).MovedTo(Board.Offset(0, BELOW_ITS_PLACE)));
        hair.front = wig.Layer("Front", StaticHairFront, Depth.HairFront).MovedTo(Board.Offset(0, BELOW_ITS_PLACE)).Renderer;
        hair.normalSprite = StaticHairFront;
        hair.safeSprite = StaticHairFront;
        return wig.GameObject;
    });

    public static Surface AddFleece(this Piece floor, float x, float y)
    {
        Piece wool = floor.Thing("Fleece", x, y);
        wool.Renderer.Sprite = Fleece;
        wool.Renderer.SortingOrder = -1;
        Surface fleece = new Surface(wool, -104, 104).MadeOf(Grounds.Carpet);
        ElectricHair charge = fleece.Add<ElectricHair>();
        charge.staticHairNew = _frizz;
        charge.isOnDHB = fleece.Add<DataHolderBool>();
        charge.isOnDHB.values = [false];
        fleece.Landed.Sounds(Sounds.Mountain.Tingle);
        return fleece;
    }
}
