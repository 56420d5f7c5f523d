using Content.Toys;

namespace Content;

/// <summary>The daily gift that waits by the garden door, and the other looks of the fridge.</summary>
internal static class KitchenGifts
{
    public static void AddKitchenGifts(this Stage room)
    {
        room.AddLooks("Fridge", Looks.Fridge, 500, 400, owned: 2).Receives(Looks.CowFridge, DailyGifts.Fridge);

        room.Toy(Playthings.Kite, 3420, 744, high: 130).GivenAs(DailyGifts.Kite);
    }
}
