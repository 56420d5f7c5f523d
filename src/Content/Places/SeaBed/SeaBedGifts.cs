using static Content.Pictures.Gifts;

namespace Content;

/// <summary>The daily gifts that wait under the sea, and the other looks that the sofa and the bed there can be given.</summary>
internal static class SeaBedGifts
{
    public static void AddSeaBedGifts(this Stage room)
    {
        room.AddLooks("Coral sofa", Looks.CoralSofa, 580, 552).Receives(Looks.LagoonSofa, SeaGifts.Sofa);
        room.AddLooks("Shell bed", Looks.ShellBed, 3040, 552).Receives(Looks.LilacShellBed, SeaGifts.Bed);

        Toy narwhal = Toy.Loose(Narwhal, Stuff.Plush).Doll().Says(Sounds.Galley.WhaleSong);
        narwhal.Tapped.Swings().Puffs(Puff.Sparkles, -80, -100);
        room.AddGiftBubble(narwhal, SeaGifts.Narwhal, 3450, 420);
    }
}
