using Content.Toys;

namespace Content;

/// <summary>The daily gift that waits in the kitchen, and the other looks that its fridge can be given.</summary>
internal static class KitchenGifts
{
    public static void AddKitchenGifts(this Stage room)
    {
        // "Fridge" is the name of the furniture that AddFullFridge has added.
        room.AddLooks("Fridge", Looks.Fridge, 500, 400, owned: 2).AddLookAsDailyGift(Looks.CowFridge, DailyGifts.Fridge);

        room.AddToy(Playthings.Kite, 3420, 744, height: 130).BecomesDailyGift(DailyGifts.Kite);
    }
}
