using static Content.Pictures.Gifts;

namespace Content;

/// <summary>
/// The daily gifts that appear at the bottom of the sea once a child has collected them: a narwhal, and other looks for the sofa and the
/// bed.
/// </summary>
internal static class SeaBedGifts
{
    /// <summary>Adds the gifts. The sofa and the bed must be in the room already.</summary>
    public static void AddSeaBedGifts(this Stage room)
    {
        // Above the sofa and the bed there is an icon that changes its look.
        room.AddLooks(SeaBedHome.CORAL_SOFA, Looks.CoralSofa, 580, 552).AddLookAsDailyGift(Looks.LagoonSofa, SeaGifts.Sofa);
        room.AddLooks(SeaBedGarden.SHELL_BED, Looks.ShellBed, 3040, 552).AddLookAsDailyGift(Looks.LilacShellBed, SeaGifts.Bed);

        Toy narwhal = Toy.FromPicture(Narwhal, Stuff.Plush).BehavesLikeDoll().SoundsWhenTapped(Sounds.Galley.WhaleSong);
        narwhal.Tapped.Swings().Puffs(Puff.Sparkles, -80, -100);
        room.AddGiftBubble(narwhal, SeaGifts.Narwhal, 3450, 420);
    }
}
