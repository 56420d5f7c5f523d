using static Content.Pictures.ShipDeck;

namespace Content;

/// <summary>
/// The raised stern of the pirate ship: the upper deck with the helm, the steps that lead up to it, and the windows below.
/// </summary>
/// <remarks>
/// Positions are pixels from the upper left corner of the place; those of parts count from the foot of their prop. A y that is larger by a
/// pixel or two lets something be drawn in front.
/// </remarks>
internal static class ShipDeckStern
{
    private const float STEPS_X = 724;
    private const float WHEEL_X = 526;
    private const float WINDOW_Y = 476; // the lower edge of the windows

    // Behind each window lives an animal.
    private static readonly (float X, Picture Face, SoundAsset Voice)[] _windows =
    [
        (104, Icons.Octopus, Sounds.Water.Bubbles), (250, Icons.MonkeyFace, Sounds.Toy.Squeak),
        (390, Icons.Parrot, Sounds.Animal.Bird), (536, Icons.MouseFace, Sounds.Animal.Mouse),
    ];

    public static void AddStern(this Stage room)
    {
        room.AddSteps();
        foreach ((float x, Picture face, SoundAsset voice) in _windows) room.AddWindow(x, face, voice);
        room.AddFurniture("Upper deck", 0, Board.FLOOR_Y + 1)
            .AddShelf(left: 0, right: ShipDeck.UPPER_DECK_RIGHT_X, y: ShipDeck.UPPER_DECK_Y - Board.FLOOR_Y - 1).MadeOf(Grounds.Wood);
        room.AddWheel(WHEEL_X, ShipDeck.UPPER_DECK_Y + 4);
    }

    /// <summary>Adds a window out of which an animal looks at a touch.</summary>
    private static void AddWindow(this Stage room, float x, Picture face, SoundAsset voice)
    {
        Piece window = room.AddGroup("Stern window", x, WINDOW_Y).DrawnAsIfAtY(Board.FLOOR_Y).TouchArea(0, -40, width: 94, height: 92);
        Piece animal = window.AddGroup("Guest");
        animal.Put(face).ScaledToHeight(66);
        window.AtNight().Shows(window.AddLight(0, -40, size: 0.6f));
        window.Pressed().ShowsBriefly(animal, seconds: 1.4f).Sounds(voice);
    }

    /// <summary>Adds the helm with the helmswoman behind it. Its wheel turns with a finger.</summary>
    private static void AddWheel(this Stage room, float x, float y)
    {
        // The helm is in front of all who stand on the upper deck. No lamps light it, because the light of the windows below would reach
        // its foot and brighten all of it.
        Piece helm = room.AddGroup("Helm", x, y).DrawnAsIfAtY(Board.FLOOR_Y + 2).IgnoredByLamps();
        helm.AddStandingPlace(0, -120).AddPerson(ShipDeckPeople.Helmswoman);
        helm.Put(WheelStand);
        Piece wheel = helm.AddGroup("Wheel", 0, -104).Scaled(0.86f).Layers(Wheel).TurnsWithTheFinger();
        wheel.Pressed().Sounds(Sounds.Lifts.Ropes);
        wheel.Tapped().Spins(seconds: 1.6f);
    }

    /// <summary>Adds the steps, which lead down to the right. Each of them is a surface of its own.</summary>
    private static void AddSteps(this Stage room)
    {
        const int COUNT = 5;
        const float FIRST_LEFT = -84;
        const float FIRST_Y = -176;
        const float STEP_WIDTH = 34;
        const float STEP_HEIGHT = 39;

        Piece steps = room.AddFurniture("Steps", STEPS_X, Board.FLOOR_Y, shadowRadius: 88);
        steps.Put(SternSteps).WobblesWhenPressed(Sounds.Tap.Wood);
        for (int i = 0; i < COUNT; i++)
        {
            float left = FIRST_LEFT + i * STEP_WIDTH;
            steps.AddShelf(left, right: left + STEP_WIDTH, y: FIRST_Y + i * STEP_HEIGHT).MadeOf(Grounds.Wood);
        }
        steps.Put(SternStepsRail); // in front of people on the steps
    }
}
