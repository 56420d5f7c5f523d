using static Content.Pictures.FairyGarden;
using FlowerKind = Framework.Custom.CorvelleSecondBushFlowers.StringWithFlowerType;

namespace Content.Fairies;

/// <summary>
/// A bush full of buds, which open for a moment at a tap. Stick a flower into it, and all of them open into that flower, and glow.
/// </summary>
public static class CopycatBushes
{
    private const float GLOWS_UP_IN = 0.6f; // seconds
    private const float OPEN_FOR = 2.5f; // seconds
    // In the order of drawing.
    private const int GLOWS = 2;
    private const int FLOWERS = 3;

    private static readonly Asset<SocketTag> _flower = SocketTagValues.DefineTag("BUSH_FLOWER");

    private static readonly (string Name, Picture Cut, Picture Open, Picture Glow)[] _kinds =
    [
        ("daisy", CutDaisy, FlowerDaisy, FlowerDaisyGlow), ("tulip", CutTulip, FlowerTulip, FlowerTulipGlow),
        ("bellflower", CutBellflower, FlowerBellflower, FlowerBellflowerGlow), ("lily", CutLily, FlowerLily, FlowerLilyGlow),
        ("sunflower", CutSunflower, FlowerSunflower, FlowerSunflowerGlow), ("rose", CutRose, FlowerRose, FlowerRoseGlow),
    ];

    private static readonly (float X, float Y)[] _places =
        [(-112, -74), (-62, -128), (2, -156), (66, -126), (112, -72), (-40, -70), (34, -88), (-4, -28), (76, -30), (-84, -26)];

    public static void AddCopycatBush(this Stage room, float x, float y)
    {
        Piece bush = room.Stand("Copycat bush", x, y, shadow: 150).Layers(Bush);
        SpriteRenderer[] flowers = [.. _places.Select((place, index) => bush.AddFlower(place.X, place.Y, index))];
        Holder stalk = new Holder(bush.Thing("Flower's place", 0, -150), Board.Box(0, 60, 330, 250), _flower)
            .Swapping().ByTheFoot();

        CorvelleSecondBushFlowers habits = stalk.Add<CorvelleSecondBushFlowers>();
        habits.flowers = flowers;
        habits.flowerTypes =
            [.. _kinds.Select(kind => new FlowerKind { name = kind.Name, flowertype = kind.Open, flowerLight = kind.Glow })];
        stalk.Received.Sounds(Sounds.Magic.Grow).Puffs(Puff.Sparkles, 0, 40);
        Piece buds = bush.Thing("Buds");
        Piece open = buds.Thing("Open").Unmeasured();
        foreach ((float flowerX, float flowerY) in _places) open.Put(FlowerDaisy, flowerX, flowerY).Renderer.SortingOrder = FLOWERS + 1;
        stalk.Received.Hides(buds);
        stalk.Emptied.Shows(buds);
        bush.Pressed().Wobbles().Sounds(Sounds.Tap.Rustle).Puffs(Puff.Leaves, 0, -120).Flashes(open, OPEN_FOR);
    }

    /// <summary>Adds a flower of each kind, from there to the right.</summary>
    public static void AddCutFlowers(this ToyHolder room, float x, float y, float apart)
    {
        foreach ((int index, (string name, Picture cut, _, _)) in _kinds.Index())
        {
            Toy flower = room.Toy(cut, Stuff.Plant, x + index * apart, y).Tagged(_flower).WornInTheHair().Says(Sounds.Fairy.First);
            flower.Root.Add<DataHolderString>().values = [name];
            flower.Tapped.Puffs(Puff.Sparkles, 0, -60);
        }
    }

    private static SpriteRenderer AddFlower(this Piece bush, float x, float y, int index)
    {
        Piece flower = bush.Put(BushBud, x, y).Turned(index * 37 % 40 - 20).Scaled(0.95f);
        flower.Renderer.SortingOrder = FLOWERS;
        Piece glow = flower.Put(FlowerRoseGlow).Scaled(0.85f).Glowing().Unmeasured().Tinted(Color.White.WithAlpha(0));
        glow.Renderer.SortingOrder = GLOWS;
        glow.Renderer.IsEnabled = false;

        ActionSpriteTint shine = flower.Add<ActionSpriteTint>();
        shine.tint = new(Color.White, Color.White.WithAlpha(0), recursive: false);
        shine.target = glow.Transform;
        shine.property.duration = GLOWS_UP_IN;
        return flower.Renderer;
    }
}
