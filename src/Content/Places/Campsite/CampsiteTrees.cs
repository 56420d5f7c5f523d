using Content.Household;
using static Content.Pictures.Campsite;

namespace Content;

/// <summary>The pines, the old tree with its lanterns and its clock, and a hammock between the two.</summary>
internal static class CampsiteTrees
{
    private const float OLD_TREE = 1930;

    private static readonly (Picture Off, Picture On)[] _mushrooms =
        [(GlowMushroomBlueOff, GlowMushroomBlueOn), (GlowMushroomPinkOff, GlowMushroomPinkOn),
            (GlowMushroomYellowOff, GlowMushroomYellowOn)];

    public static void AddCampTrees(this Stage room)
    {
        room.AddPine(PineLarge, PineLargeSnow, 1176, 598);
        room.AddPine(PineSmall, PineSmallSnow, 1660, 590);
        room.AddPine(PineLarge, PineLargeSnow, 2392, 594);
        room.AddLightString(1190, 190);
        room.AddOldTree();
        room.AddHammock(2170, 574);
    }

    /// <summary>It glows at night, and whenever it is patted.</summary>
    /// <param name="colour">0 to 2.</param>
    public static void AddGlowMushroom(this Stage room, int colour, float x, float y, float size)
    {
        Piece mushroom = room.Stand("Glow mushroom", x, y).Scaled(size);
        Switch lit = mushroom.Lamp(_mushrooms[colour].Off, _mushrooms[colour].On, 0, -50, glow: 0.25f);
        lit.TurnedOn.Sounds(Sounds.Play.XylophoneKeys[2 * colour]).Puffs(Puff.Sparkles, 0, -60);
        mushroom.AtNight().Works(lit);
    }

    private static void AddPine(this Stage room, Picture pine, Picture snow, float x, float y)
    {
        float height = Board.Pixels(pine.DrawnArea.Max.Y);
        room.Stand("Pine", x, y).Layers(pine).BeyondLamps().SnowCovers(snow).TouchArea(0, -height * 0.5f, 120, height * 0.7f)
            .Tapped().Swings(degrees: 2).Sounds(Sounds.Tap.Rustle).Puffs(Puff.Leaves, 0, -height * 0.6f);
    }

    private static void AddLightString(this Stage room, float x, float y)
    {
        Piece cord = room.Thing("Light string", x, y);
        Piece dark = cord.Put(LightStringOff);
        Piece lit = cord.Put(LightStringOn).Glowing();
        Switch lights = cord.Switch(isOn: true).FlippedBy(dark, lit).Hides(dark).Shows(lit);
        lights.TurnedOn.Sounds(Sounds.Switch.Lamp).Puffs(Puff.Sparkles, 250, 40);
        lights.TurnedOff.Sounds(Sounds.Switch.Lamp);
    }

    private static void AddOldTree(this Stage room)
    {
        Piece tree = room.Stand("Old tree", OLD_TREE, 600, shadow: 70).Layers(LanternTree).BeyondLamps().SnowCovers(LanternTreeSnow);
        tree.Tapped().Swings(degrees: 1).Sounds(Sounds.Tap.Rustle).Puffs(Puff.Leaves, 0, -400);
        tree.Shelf(-230, 230, -356).MadeOf(Grounds.Grass);
        foreach (float branch in new float[] { -150, 164 }) tree.Seat(branch, -356, width: 180);
        tree.AddOwl(90, -410);
        tree.AddToadstoolClock(0, -226);
        tree.Hook(-122, -322).Take(NewLantern(LanternPinkOff, LanternPinkOn));
        tree.Hook(160, -348).Take(NewLantern(LanternYellowOff, LanternYellowOn));
        room.Take(NewLantern(LanternTealOff, LanternTealOn), 4590, 660);
    }

    // Somebody lives between the leaves.
    private static void AddOwl(this Piece tree, float x, float y)
    {
        Piece hollow = tree.Thing("Owl's nest", x, y);
        Piece owl = hollow.Ornament(Icons.Owl, 0, 0, high: 64);
        hollow.TouchArea(0, -20, 90, 90).Pressed().Peeks(owl, 0, -40).Sounds(Sounds.Animal.Owl);
    }

    /// <summary>To be hung up, or carried along a dark path.</summary>
    private static Toy NewLantern(Picture off, Picture on)
    {
        Toy lantern = Toy.Loose(off, Stuff.LightMetal).Hangs().Says(Sounds.Switch.Lamp);
        Piece shining = lantern.Look.Thing("Shining").Glowing().Layers(on);
        shining.Light(0, 40, size: 0.5f);
        lantern.Tapped.Flips(lantern.Root.Switch(isOn: true).Shows(shining));
        return lantern;
    }

    private static void AddHammock(this Stage room, float x, float y)
    {
        Piece hammock = room.Thing("Hammock", x, y).AtDepth(616);
        Piece cloth = hammock.Thing("Cloth").Layers(HammockCoralBack);
        Holder berth = cloth.Bed(-44, -30, length: 260);
        berth.Person(CampsitePeople.Dreamer);
        cloth.Thing("Front").Layers(HammockCoralFront).TouchArea(20, 30, 260, 76).Pulled().Swings(cloth, degrees: 5, seconds: 2.4f)
            .Sounds(Sounds.Playground.Swinging);
        cloth.Bedside(berth);
    }
}
