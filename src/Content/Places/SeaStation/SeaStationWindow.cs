using Content.Water;
using static Content.Pictures.Harbour;
using static Content.Pictures.Station;

namespace Content;

/// <summary>The windows onto the sea, and the shell horn that calls somebody very large to the longer one.</summary>
internal static class SeaStationWindow
{
    private const float HALF = 540; // pixels

    private static readonly Color _night = Color.Hex(0x6f80c4);

    /// <summary>Its fish dart away from a knock on the glass.</summary>
    public static Piece AddSeaWindow(this Backdrop scenery, float x, float y)
    {
        Piece window = scenery.Thing("Sea window", x, y);
        Piece sea = window.Thing("Sea").MasksTo(SeaWindowView);
        Piece water = sea.Put(SeaWindowView);
        scenery.AllNight().Shows(sea.Put(SeaWindowView).Tinted(_night)).Hides(water);

        (Picture Look, float X, float Y, float Size, float Pace)[] fish =
        [
            (Pictures.Harbour.Turtle, -330, 60, 1.1f, 2.2f), (FishTang, -180, -90, 0.9f, 1.1f), (FishClownfish, 40, 40, 0.85f, 0.9f),
            (FishAngelfish, 210, -60, 0.9f, 1.3f), (FishRosefish, 380, 50, 0.85f, 1),
        ];
        Moment knock = window.TouchArea(0, 0, 2 * HALF, 400).Pressed().Sounds(Sounds.Tap.Glass).Sounds(Sounds.Aquarium.Dart);
        foreach ((Picture look, float there, float deep, float size, float pace) in fish)
        {
            Piece swimmer = sea.Thing(look.Value.Name, there, deep);
            swimmer.Put(look).Scaled(size).Masked();
            knock.Startles(swimmer.AddTours(sea, (-HALF - 60, HALF + 60), (-130, 100), pace, turns: true));
        }
        return window;
    }

    /// <summary>One behind the rails, by which a child sees from the escalator already where it is. The train stops before it.</summary>
    public static void AddSeaBehindTheRails(this Backdrop scenery, float x, float y)
    {
        Piece window = scenery.AddSeaWindow(x, y).Scaled(0.8f);
        window.Put(SeaWindowFrame);
        window.Own<SortingGroup>().SortingOrder = StationRails.ACROSS_THE_RAILS;
    }

    /// <summary>The window's frame, which whoever looks in is behind, and the horn before it.</summary>
    public static void AddWhaleCall(this Stage room, float x, float y, float hornX)
    {
        const float HIDES = HALF + 320; // pixels
        const float COMES = 1.6f; // seconds
        const float LOOKS = 4.5f; // seconds

        Piece window = room.Thing("Whale's window", x, y).MasksTo(SeaWindowView);
        Piece whale = window.Thing("Whale", HIDES, 76);
        whale.Put(SeaWhale).Masked();
        room.Thing("Window frame", x, y).Put(SeaWindowFrame);

        Piece stand = room.Stand("Shell horn", hornX, 622, shadow: 40).Layers(Pictures.ShipDeck.WheelStand);
        Piece horn = stand.Thing("Shell", 0, -104);
        horn.Put(ShellSpiral).Scaled(1.5f);
        Switch here = window.Switch().Moves(whale, -HIDES - 60, 0, COMES);
        horn.TouchArea(0, -30, 120, 120).Pressed().Wobbles().Sounds(Sounds.Play.Trumpet).Puffs(Puff.Notes, 0, -70).TurnsOn(here);
        here.TurnedOn.After(COMES).Sounds(Sounds.Galley.WhaleSong).Puffs(Puff.Hearts, -120, -60);
        here.Lasts(LOOKS);
    }
}
