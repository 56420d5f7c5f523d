using Content.Household;
using static Content.Pictures.Campsite;

namespace Content;

/// <summary>The colours of the glowing mushrooms. Each plays a higher note than the one before.</summary>
internal enum MushroomColor { Blue, Pink, Yellow }

/// <summary>The pines, the old tree with its lanterns and its clock, a hammock between the trees, and the glowing mushrooms.</summary>
internal static class CampsiteTrees
{
    private const float OLD_TREE_X = 1930;

    public static void AddCampTrees(this Stage room)
    {
        room.AddPine(PineLarge, PineLargeSnow, 1176, 598);
        room.AddPine(PineSmall, PineSmallSnow, 1660, 590);
        room.AddPine(PineLarge, PineLargeSnow, 2392, 594);
        room.AddLightString(1190, 190);
        room.AddOldTree();
        room.AddHammock(2170, 574);
    }

    /// <summary>Adds a mushroom that starts to glow at nightfall. A touch turns it on and off, too.</summary>
    public static void AddGlowMushroom(this Stage room, MushroomColor color, float x, float y, float size)
    {
        (Picture off, Picture on) = color switch
        {
            MushroomColor.Blue => (GlowMushroomBlueOff, GlowMushroomBlueOn),
            MushroomColor.Pink => (GlowMushroomPinkOff, GlowMushroomPinkOn),
            _ => (GlowMushroomYellowOff, GlowMushroomYellowOn),
        };
        Piece mushroom = room.AddFurniture("Glow mushroom", x, y).Scaled(size);
        Switch lit = mushroom.AddLamp(off, on, lightX: 0, lightY: -50, lightSize: 0.25f);
        int note = 2 * (int)color; // every other key of a xylophone
        lit.TurnedOn.Sounds(Sounds.ToyMusic.XylophoneKeys[note]).Puffs(Puff.Sparkles, 0, -60);
        mushroom.AtNight().AlsoSwitches(lit);
    }

    private static void AddPine(this Stage room, Picture pine, Picture snow, float x, float y)
    {
        float height = Board.Pixels(pine.DrawnArea.Max.Y);
        Piece tree = room.AddFurniture("Pine", x, y).Layers(pine).IgnoredByLamps().SnowCovers(snow);

        // Only the middle part of the tree takes touches, without the trunk and the top.
        tree.TouchArea(0, -height * 0.5f, width: 120, height: height * 0.7f).Tapped().Swings(degrees: 2).Sounds(Sounds.Tap.Rustle)
            .Puffs(Puff.Leaves, 0, -height * 0.6f);
    }

    private static void AddLightString(this Stage room, float x, float y)
    {
        Piece cord = room.AddGroup("Light string", x, y);
        Piece dark = cord.Put(LightStringOff);
        Piece lit = cord.Put(LightStringOn).Glowing();
        Switch lights = cord.AddSwitch(isOn: true).FlippedBy(dark, lit).Hides(dark).Shows(lit);
        lights.TurnedOn.Sounds(Sounds.Switch.Lamp).Puffs(Puff.Sparkles, 250, 40);
        lights.TurnedOff.Sounds(Sounds.Switch.Lamp);
    }

    /// <summary>Adds a tree with seats on its branch, lanterns, a clock, and an owl.</summary>
    private static void AddOldTree(this Stage room)
    {
        const float BRANCH_Y = -356; // on which two people can sit

        Piece tree = room.AddFurniture("Old tree", OLD_TREE_X, 600, shadowRadius: 70).Layers(LanternTree)
            .IgnoredByLamps().SnowCovers(LanternTreeSnow);
        tree.Tapped().Swings(degrees: 1).Sounds(Sounds.Tap.Rustle).Puffs(Puff.Leaves, 0, -400);
        tree.AddShelf(left: -230, right: 230, y: BRANCH_Y).MadeOf(Grounds.Grass);
        tree.AddSeat(-150, BRANCH_Y, width: 180);
        tree.AddSeat(164, BRANCH_Y, width: 180);

        tree.AddOwl(90, -410);
        tree.AddToadstoolClock(0, -226);
        tree.AddHook(-122, -322).AddToy(NewLantern(LanternPinkOff, LanternPinkOn));
        tree.AddHook(160, -348).AddToy(NewLantern(LanternYellowOff, LanternYellowOn));
        room.AddToy(NewLantern(LanternTealOff, LanternTealOn), 4590, 660); // on the ground, by the hidden path
    }

    /// <summary>Adds an owl that peeks out between the leaves at a touch.</summary>
    private static void AddOwl(this Piece tree, float x, float y)
    {
        Piece hollow = tree.AddGroup("Owl's nest", x, y);
        Piece owl = hollow.AddOrnament(Icons.Owl, 0, 0, height: 64);
        hollow.TouchArea(0, -20, width: 90, height: 90).Pressed().Peeks(owl, 0, -40).Sounds(Sounds.Animal.Owl);
    }

    /// <summary>Makes a lantern to carry or to hang up. A tap turns it on and off.</summary>
    private static Toy NewLantern(Picture off, Picture on)
    {
        Toy lantern = Toy.FromPicture(off, Stuff.LightMetal).HangsOnHooks().SoundsWhenTapped(Sounds.Switch.Lamp);
        Piece shining = lantern.Look.AddGroup("Shining").Glowing().Layers(on);
        shining.AddLight(0, 40, size: 0.5f);
        lantern.Tapped.Flips(lantern.Root.AddSwitch(isOn: true).Shows(shining));
        return lantern;
    }

    /// <summary>Adds a hammock in which one person sleeps. A finger makes it swing.</summary>
    private static void AddHammock(this Stage room, float x, float y)
    {
        Piece hammock = room.AddGroup("Hammock", x, y).DrawnAsIfAtY(616);
        Piece cloth = hammock.AddGroup("Cloth").Layers(HammockCoralBack);
        Holder berth = cloth.AddBed(-44, -30, length: 260);
        berth.AddPerson(CampsitePeople.Dreamer);
        cloth.AddGroup("Front").Layers(HammockCoralFront).TouchArea(20, 30, width: 260, height: 76).Pulled()
            .Swings(cloth, degrees: 5, seconds: 2.4f).Sounds(Sounds.Playground.Swinging);
        cloth.AddBedside(berth);
    }
}
