using static Content.Pictures.ShipDeck;

namespace Content;

/// <summary>The upper deck at the stern, and the steps that lead up to it.</summary>
internal static class ShipDeckStern
{
    private const float STEPS = 724;
    private const float WHEEL = 526;

    private static readonly (float X, Picture Face, SoundAsset Voice)[] _windows =
    [
        (104, Icons.Octopus, Sounds.Water.Bubbles), (250, Icons.MonkeyFace, Sounds.Toy.Squeak),
        (390, Icons.Parrot, Sounds.Animal.Bird), (536, Icons.MouseFace, Sounds.Animal.Mouse),
    ];

    /// <summary>Gives what people stand on up there.</summary>
    public static Surface AddStern(this Stage room)
    {
        room.AddSteps();
        foreach ((float x, Picture face, SoundAsset voice) in _windows) room.AddWindow(x, face, voice);
        Surface deck = room.Stand("Upper deck", 0, Board.FLOOR_LINE + 1)
            .Shelf(0, ShipDeck.UPPER_DECK_END, ShipDeck.UPPER_DECK - Board.FLOOR_LINE - 1).MadeOf(Grounds.Wood);
        room.AddWheel(WHEEL, ShipDeck.UPPER_DECK + 4);
        return deck;
    }

    // Somebody looks out for a moment.
    private static void AddWindow(this Stage room, float x, Picture face, SoundAsset voice)
    {
        Piece window = room.Thing("Stern window", x, 476).AtDepth(Board.FLOOR_LINE).TouchArea(0, -40, 94, 92);
        Piece guest = window.Thing("Guest");
        guest.Put(face).High(66);
        window.AtNight().Shows(window.Light(0, -40, size: 0.6f));
        window.Pressed().Flashes(guest, seconds: 1.4f).Sounds(voice);
    }

    private static void AddWheel(this Stage room, float x, float y)
    {
        // Before all who stand up there. The stern windows below would light its foot, and with it the whole wheel.
        Piece helm = room.Thing("Helm", x, y).AtDepth(Board.FLOOR_LINE + 2).BeyondLamps();
        helm.StandingPlace(0, -120).Person(ShipDeckPeople.Helmswoman);
        helm.Put(WheelStand);
        Piece wheel = helm.Thing("Wheel", 0, -104).Scaled(0.86f).Layers(Wheel).TurnsWithTheFinger();
        wheel.Pressed().Sounds(Sounds.Lifts.Ropes);
        wheel.Tapped().Spins(seconds: 1.6f);
    }

    private static void AddSteps(this Stage room)
    {
        const float WIDTH = 34;
        const float HEIGHT = 39;
        const float LEFT = -84;
        const int COUNT = 5;

        Piece steps = room.Stand("Steps", STEPS, Board.FLOOR_LINE, shadow: 88);
        steps.Put(SternSteps).Answers(Sounds.Tap.Wood);
        for (int i = 0; i < COUNT; i++)
            steps.Shelf(LEFT + i * WIDTH, LEFT + (i + 1) * WIDTH, (i - COUNT) * HEIGHT + 19).MadeOf(Grounds.Wood);
        steps.Put(SternStepsRail);
    }
}
