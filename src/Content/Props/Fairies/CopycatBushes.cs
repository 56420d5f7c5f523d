using static Content.Pictures.FairyGarden;
using FlowerType = Framework.Custom.CorvelleSecondBushFlowers.StringWithFlowerType;

namespace Content.Fairies;

/// <summary>
/// A bush full of buds, which open for a moment at a tap. When a cut flower is stuck into the bush, all buds open into that flower and
/// glow.
/// </summary>
public static class CopycatBushes
{
    private const float SECONDS_TO_GLOW = 0.6f; // until copied flowers glow fully
    private const float OPEN_SECONDS = 2.5f; // how long the buds stay open after a tap

    // Sorting orders within the bush.
    private const int GLOW_ORDER = 2;
    private const int BUD_ORDER = 3;
    private const int OPEN_BUD_ORDER = 4;

    private static readonly Asset<SocketTag> _flowerTag = SocketTagValues.DefineTag("BUSH_FLOWER");

    /// <summary>
    /// The flowers that the bush can copy: the picture of the cut flower, and two that the buds then show. A cut flower carries its name,
    /// by which the bush finds these two.
    /// </summary>
    private static readonly (string Name, Picture Cut, Picture Open, Picture Glow)[] _flowers =
    [
        ("daisy", CutDaisy, FlowerDaisy, FlowerDaisyGlow),
        ("tulip", CutTulip, FlowerTulip, FlowerTulipGlow),
        ("bellflower", CutBellflower, FlowerBellflower, FlowerBellflowerGlow),
        ("lily", CutLily, FlowerLily, FlowerLilyGlow),
        ("sunflower", CutSunflower, FlowerSunflower, FlowerSunflowerGlow),
        ("rose", CutRose, FlowerRose, FlowerRoseGlow),
    ];

    /// <summary>The middles of the buds, in pixels from the foot of the bush, and the degrees by which each leans to the right.</summary>
    private static readonly (float X, float Y, float Lean)[] _buds =
    [
        (-112, -74, -20), (-62, -128, 17), (2, -156, 14), (66, -126, 11), (112, -72, 8),
        (-40, -70, 5), (34, -88, 2), (-4, -28, -1), (76, -30, -4), (-84, -26, -7),
    ];

    /// <summary>Adds the bush, with its foot at this position.</summary>
    public static void AddCopycatBush(this Stage room, float x, float y)
    {
        Piece bush = room.AddFurniture("Copycat bush", x, y, shadowRadius: 150).Layers(Bush);
        SpriteRenderer[] buds = Array.ConvertAll(_buds, bud => bush.AddBud(bud.X, bud.Y, bud.Lean));

        // One cut flower can stand in the top of the bush, and can be let go anywhere over the bush. A second one makes the first fall out.
        Piece flowerPlace = bush.AddGroup("Flower's place", 0, -150);
        Rect wholeBush = Board.Box(0, 60, width: 330, height: 250);
        Holder cutFlower = new Holder(flowerPlace, wholeBush, _flowerTag).DropsOldestWhenFull().HoldsByTheFoot();

        CorvelleSecondBushFlowers copying = cutFlower.Add<CorvelleSecondBushFlowers>();
        copying.flowers = buds;
        copying.flowerTypes =
            [.. _flowers.Select(flower => new FlowerType { name = flower.Name, flowertype = flower.Open, flowerLight = flower.Glow })];
        cutFlower.Received.Sounds(Sounds.Magic.Grow).Puffs(Puff.Sparkles, 0, 40);
        bush.AddDaisies(cutFlower);
    }

    /// <summary>Adds a cut flower of each kind, in a row to the right.</summary>
    /// <param name="apart">Pixels from one flower to the next.</param>
    public static void AddCutFlowers(this ToyHolder room, float x, float y, float apart)
    {
        foreach ((int index, (string name, Picture look, _, _)) in _flowers.Index())
        {
            Toy flower = room.AddToy(look, Stuff.Plant, x + index * apart, y).FitsInto(_flowerTag).WornInTheHair()
                .SoundsWhenTapped(Sounds.Fairy.First);
            flower.Root.Add<DataHolderString>().values = [name]; // the bush looks for this name in its list
            flower.Tapped.Puffs(Puff.Sparkles, 0, -60);
        }
    }

    /// <summary>Adds the daisies into which the buds open at a tap, as long as no cut flower is in the bush.</summary>
    private static void AddDaisies(this Piece bush, Holder cutFlower)
    {
        // The daisies open for a moment at each tap. While a cut flower is in the bush, the piece around them is hidden, and a tap shows
        // nothing.
        Piece shownWithoutCutFlower = bush.AddGroup("Buds");
        Piece daisies = shownWithoutCutFlower.AddGroup("Open").IgnoredByFingers();
        foreach ((float x, float y, _) in _buds) daisies.Put(FlowerDaisy, x, y).Renderer.SortingOrder = OPEN_BUD_ORDER;
        cutFlower.Received.Hides(shownWithoutCutFlower);
        cutFlower.ThingLeft.Shows(shownWithoutCutFlower);
        bush.Pressed().Wobbles().Sounds(Sounds.Tap.Rustle).Puffs(Puff.Leaves, 0, -120).ShowsBriefly(daisies, OPEN_SECONDS);
    }

    /// <summary>Adds a closed bud, and the glow that it gets while it copies a flower.</summary>
    private static SpriteRenderer AddBud(this Piece bush, float x, float y, float lean)
    {
        Piece bud = bush.Put(BushBud, x, y).Turned(lean).Scaled(0.95f);
        bud.Renderer.SortingOrder = BUD_ORDER;

        // CorvelleSecondBushFlowers expects the glow to be the bud's first part, and later gives it the picture of another flower.
        Piece glow = bud.Put(FlowerRoseGlow).Scaled(0.85f).Glowing().IgnoredByFingers().Tinted(Color.White.WithAlpha(0));
        glow.Renderer.SortingOrder = GLOW_ORDER;
        glow.Renderer.IsEnabled = false;

        ActionSpriteTint shining = bud.Add<ActionSpriteTint>();
        shining.tint = new(Color.White, Color.White.WithAlpha(0), recursive: false);
        shining.target = glow.Transform;
        shining.property.duration = SECONDS_TO_GLOW;
        return bud.Renderer;
    }
}
