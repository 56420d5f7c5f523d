using Content.Cooking;
using Content.Household;
using Content.Lights;
using static Content.Pictures.LivingRoom;

namespace Content;

/// <summary>
/// The seats by the fireplace with the family on them, the ornaments on the mantelpiece, and the table that is laid for tea.
/// </summary>
internal static class LivingRoomFireside
{
    // The names by which LivingRoomGifts finds the furniture that can change its look.
    public const string SOFA = "Sofa";
    public const string ARMCHAIR = "Armchair";

    /// <summary>Adds a sofa for three people, with room for things between them.</summary>
    public static void AddSofa(this Stage room, float x, float y)
    {
        Piece sofa = room.AddFurniture(SOFA, x, y, shadowRadius: 240).Layers(SofaBack);
        Piece sofaGlow = sofa.Put(SofaGlow); // shown while somebody is held over a seat
        sofa.AddSeat(-132, -82, width: 132).ShowsWhileHeldOver(sofaGlow).AddPerson(Cast.Granny)
            .Holds(Knitting, Stuff.Cloth, height: 64, Side.Right);
        sofa.AddSeat(0, -82, width: 132).ShowsWhileHeldOver(sofaGlow).AddPerson(Cast.Ollie);
        sofa.AddSeat(132, -82, width: 132).ShowsWhileHeldOver(sofaGlow);
        Surface cushions = sofa.AddShelf(left: -196, right: 196, y: -76).MadeOf(Grounds.Carpet);
        cushions.AddToy(CushionYellow, Stuff.Cloth, 172, height: 78).Leaning(8).Shadowless();
        sofa.Layers(SofaFront).WobblesWhenPressed(Sounds.Tap.Spring);
    }

    public static void AddArmchair(this Stage room, float x, float y)
    {
        Piece armchair = room.AddFurniture(ARMCHAIR, x, y, shadowRadius: 120).Layers(ArmchairBack);
        Piece armchairGlow = armchair.Put(ArmchairGlow); // shown while somebody is held over the seat
        armchair.AddSeat(0, -82, width: 170).ShowsWhileHeldOver(armchairGlow).AddPerson(Cast.Dad)
            .Holds(Reading.BookInHand, Side.Right);
        armchair.AddShelf(left: -76, right: 76, y: -76).MadeOf(Grounds.Carpet);
        armchair.Layers(ArmchairFront).WobblesWhenPressed(Sounds.Tap.Spring);
    }

    public static void AddOrnaments(this Surface mantel)
    {
        mantel.AddDigitalClock(-52);
        mantel.AddToy(Candles.Candle, 112);
    }

    public static void AddTeaTable(this Stage room, float x, float y)
    {
        Surface top = room.AddFurniture("Table", x, y, shadowRadius: 112).Layers(Table).WobblesWhenPressed(Sounds.Tap.Wood)
            .AddShelf(left: -112, right: 112, y: -72);
        top.AddToy(Foods.Custard, -70);
        top.AddToy(BirthdayCakes.Cake, -4);
        top.AddToy(Beverages.Teapot, 62);
    }
}
