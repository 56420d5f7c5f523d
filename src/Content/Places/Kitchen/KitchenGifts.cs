using Content.Cooking;
using Content.Toys;

namespace Content;

/// <summary>The daily gift that waits in the kitchen, and the other looks that its fridge can be given.</summary>
internal static class KitchenGifts
{
    /// <summary>Adds the gifts. The fridge must be in the room already.</summary>
    public static void AddKitchenGifts(this Stage room)
    {
        // An icon on the fridge changes its look. The child has two of the looks from the start, and a third one is the gift.
        Piece icon = room.AddLooks(Fridges.FRIDGE, Looks.Fridge, x: 500, y: 400, owned: 2);
        icon.AddLookAsDailyGift(Looks.CowFridge, DailyGifts.Fridge);

        room.AddToy(Playthings.Kite, x: 3420, y: 744, height: 130).BecomesDailyGift(DailyGifts.Kite);
    }
}
