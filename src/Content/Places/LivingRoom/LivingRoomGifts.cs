using Content.Toys;

namespace Content;

/// <summary>
/// The daily gifts that appear in the living room once a child has collected them: three toys, and other looks for the sofa and the
/// armchair.
/// </summary>
internal static class LivingRoomGifts
{
    /// <summary>Adds the gifts. The sofa and the armchair must be in the room already.</summary>
    public static void AddLivingRoomGifts(this Stage room)
    {
        // Above either seat there is an icon that changes its look.
        room.AddLooks(LivingRoomFireside.SOFA, Looks.Sofa, 1078, 530, owned: 2).AddLookAsDailyGift(Looks.StarrySofa, DailyGifts.Sofa);
        room.AddLooks(LivingRoomFireside.ARMCHAIR, Looks.Armchair, 2100, 530).AddLookAsDailyGift(Looks.DaisyArmchair, DailyGifts.Armchair);

        room.AddToy(CuddlyToys.TRex, 1400, 752, height: 130).BecomesDailyGift(DailyGifts.Dinosaur).Tapped.Puffs(Puff.Dust);
        room.AddToy(Playthings.Locomotive, 2080, 750, height: 104).BecomesDailyGift(DailyGifts.Locomotive);
        room.AddToy(CuddlyToys.Unicorn, 2880, 750, height: 120).BecomesDailyGift(DailyGifts.Unicorn).Tapped.Puffs(Puff.Sparkles, -40, -120);
    }
}
