using Content.Household;
using Content.Pirates;
using Content.Plants;
using static Content.Pictures.LivingRoom;

namespace Content;

/// <summary>What is by the front door of the living room: a bell, coat hooks, a mat, a table with flowers and a bin.</summary>
internal static class LivingRoomHall
{
    /// <summary>Adds a bell that turns the lanterns on and off.</summary>
    public static void AddBell(this Stage room, float x, float y, Switch lanterns)
    {
        Piece bracket = room.AddGroup("Bell", x, y).Layers(BellBracket);
        Piece bell = bracket.Put(Bell, 62, -34);
        bracket.Pulled().Swings(bell, degrees: 22).Sounds(Sounds.Bell.Hand).Puffs(Puff.Notes, 62, 26).Flips(lanterns);
    }

    /// <summary>Adds a row of five hooks, with clothes, a towel and a key.</summary>
    public static void AddCoatHooks(this Stage room, float x, float y)
    {
        const float HOOKS_Y = 20;

        Piece rail = room.AddGroup("Hook rail", x, y).Layers(HookRail).WobblesWhenPressed(Sounds.Tap.Rattle);
        rail.AddHook(-112, HOOKS_Y).AddClothing(Clothes.Scarf);
        rail.AddHook(-52, HOOKS_Y); // free, for what the child takes off
        rail.AddHook(8, HOOKS_Y).AddToy(Towels.Pink);
        rail.AddHook(68, HOOKS_Y).AddToy(Belongings.Umbrella);

        Toy key = rail.AddHook(128, HOOKS_Y).AddToy(Icons.Key, Stuff.LightMetal, height: 52).Turned(-45).HangsOnHooks();
        key.Unlocks().SoundsWhenTapped(Sounds.Bell.Jingle);
    }

    public static void AddMatWithTowel(this Stage room, float x, float y)
    {
        room.AddRug(Mat, x, y);
        room.AddToy(Towels.Spread, x + 4, y + 2);
    }

    public static void AddFlowerTable(this Stage room, float x, float y)
    {
        Piece table = room.AddFurniture("Side table", x, y, shadowRadius: 44).Layers(SideTable).WobblesWhenPressed(Sounds.Tap.Wood);
        Holder vase = table.AddShelf(left: -52, right: 52, y: -92).AddToy(HouseholdThings.Vase).Named("Vase of flowers").Inside;
        vase.AddToy(Flowers.Rose, -9, height: 86);
        vase.AddToy(Flowers.Tulip, 9);
    }

    public static void AddWastepaperBin(this Stage room, float x, float y)
    {
        Piece bin = room.AddFurniture("Bin", x, y, shadowRadius: 40).Layers(BinBack);
        Holder rubbish = bin.AddBin(0, -24, width: 90);
        bin.Layers(BinFront).WobblesWhenPressed(Sounds.Tap.Rattle);
        rubbish.GivenByFinger.Wobbles(bin);
    }
}
