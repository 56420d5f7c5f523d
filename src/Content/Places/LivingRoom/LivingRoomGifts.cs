using Content.Toys;

namespace Content;

/// <summary>
/// The daily gifts that appear in the living room once a child has collected them: three toys, and a new look each for the sofa and the
/// armchair.
/// </summary>
internal static class LivingRoomGifts
{
    /// <summary>Adds the gifts. The sofa and the armchair must be in the room already.</summary>
    public static void AddLivingRoomGifts(this Stage room)
    {
        // Above the sofa and the armchair, an icon changes their look. The child has two looks of the sofa from the start.
        Piece sofasIcon = room.AddLooks(LivingRoomFireside.SOFA, Looks.Sofa, x: 1078, y: 530, owned: 2);
        sofasIcon.AddLookAsDailyGift(Looks.StarrySofa, DailyGifts.Sofa);
        Piece armchairsIcon = room.AddLooks(LivingRoomFireside.ARMCHAIR, Looks.Armchair, x: 2100, y: 530);
        armchairsIcon.AddLookAsDailyGift(Looks.DaisyArmchair, DailyGifts.Armchair);

        room.AddToy(CuddlyToys.TRex, 1400, 752, height: 130).BecomesDailyGift(DailyGifts.Dinosaur).Tapped.Puffs(Puff.Dust);
        room.AddToy(Playthings.Locomotive, 2080, 750, height: 104).BecomesDailyGift(DailyGifts.Locomotive);
        room.AddToy(CuddlyToys.Unicorn, 2880, 750, height: 120).BecomesDailyGift(DailyGifts.Unicorn).Tapped.Puffs(Puff.Sparkles, -40, -120);
    }
}
