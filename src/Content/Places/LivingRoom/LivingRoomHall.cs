using Content.Household;
using Content.Pirates;
using Content.Plants;
using static Content.Pictures.LivingRoom;

namespace Content;

/// <summary>What is by the front door of the living room: a bell, coat hooks, a mat, a table with flowers and a bin.</summary>
/// <remarks>
/// Positions are pixels to the right and down: those of furniture count from the upper left corner of the place, and those on the furniture
/// from its own position. Parts are placed to fit the furniture's pictures, and drawn in the order in which they are added.
/// </remarks>
internal static class LivingRoomHall
{
    /// <summary>Adds a bell that turns the lanterns on and off.</summary>
    public static void AddBell(this Stage room, float x, float y, Switch lanterns)
    {
        Piece bracket = room.Thing("Bell", x, y).Layers(BellBracket);
        Piece bell = bracket.Put(Bell, 62, -34);
        bracket.Pulled().Swings(bell, degrees: 22).Sounds(Sounds.Bell.Hand).Puffs(Puff.Notes, 62, 26).Flips(lanterns);
    }

    public static void AddCoatHooks(this Stage room, float x, float y)
    {
        const float HOOKS_Y = 20;

        Piece rail = room.Thing("Hook rail", x, y).Layers(HookRail).Answers(Sounds.Tap.Rattle);
        rail.Hook(-112, HOOKS_Y).Clothing(Clothes.Scarf);
        rail.Hook(-52, HOOKS_Y); // free, for what the child takes off
        rail.Hook(8, HOOKS_Y).Toy(Towels.Pink);
        rail.Hook(68, HOOKS_Y).Toy(Belongings.Umbrella);

        Toy key = rail.Hook(128, HOOKS_Y).Toy(Icons.Key, Stuff.LightMetal, height: 52).Turned(-45).Hangs();
        key.Unlocks().Says(Sounds.Bell.Jingle);
    }

    public static void AddMatWithTowel(this Stage room, float x, float y)
    {
        room.Rug(Mat, x, y);
        room.Toy(Towels.Spread, x + 4, y + 2);
    }

    public static void AddFlowerTable(this Stage room, float x, float y)
    {
        Piece table = room.Stand("Side table", x, y, shadow: 44).Layers(SideTable).Answers(Sounds.Tap.Wood);
        Holder vase = table.Shelf(left: -52, right: 52, y: -92).Toy(HouseholdThings.Vase).Named("Vase of flowers").Inside;
        vase.Toy(Flowers.Rose, -9, height: 86);
        vase.Toy(Flowers.Tulip, 9);
    }

    public static void AddWastepaperBin(this Stage room, float x, float y)
    {
        Piece bin = room.Stand("Bin", x, y, shadow: 40).Layers(BinBack);
        Holder rubbish = bin.Bin(0, -24, width: 90);
        bin.Layers(BinFront).Answers(Sounds.Tap.Rattle);
        rubbish.GivenByFinger.Wobbles(bin);
    }
}
