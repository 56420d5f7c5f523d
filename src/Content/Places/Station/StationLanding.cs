using Content.Ways;
using static Content.Pictures.Station;

namespace Content;

/// <summary>
/// The landing at the upper end of the escalator in a metro station, with the way out to the street, and a mole that lives below it.
/// </summary>
/// <remarks>
/// Positions are pixels from the upper left corner of the station; those of parts of the landing count from its right end at the floor, so
/// their x is negative.
/// </remarks>
internal static class StationLanding
{
    private const float EXIT_X = 222;
    private const float LANDING_RIGHT = 370; // the landing reaches from the left end of the station to this x
    private const float FOOT_Y = 600;
    private const float LANDING_HEIGHT = 192; // from the foot up to what people walk on
    private const float THRESHOLD_Y = FOOT_Y - LANDING_HEIGHT - 12; // of the way out

    /// <summary>Makes the doorway to the street, for <see cref="Place.Doorways"/>.</summary>
    public static Doorway WayOut(PlaceDefinition to) =>
        new(to, EXIT_X, THRESHOLD_Y, exit => exit.Layers(Exit))
        {
            View = ExitView,
            ArrowTurn = -90,
            ArrowHeight = 348,
            ArrivesAside = 115,
        };

    /// <summary>Adds the landing, the escalator that leads down from it, and a plant.</summary>
    public static void AddLanding(this Stage room)
    {
        Piece landing = room.AddFurniture("Landing", LANDING_RIGHT, FOOT_Y);
        room.Ground.KeepClearBehind(landing, halfWidth: Board.Units(LANDING_RIGHT));
        landing.Layers(Landing).WobblesWhenTapped(Sounds.Tap.Metal);
        landing.AddShelf(left: -LANDING_RIGHT, right: 0, y: -LANDING_HEIGHT).MadeOf(Grounds.Tiles);
        landing.AddMole();

        room.AddEscalator(LANDING_RIGHT + 300, FOOT_Y);

        Piece pot = room.AddFurniture("Plant", 106, FOOT_Y + 44, shadowRadius: 48);
        Piece leaves = pot.Put(Pictures.Salon.Plant);
        pot.Pressed().Swings(leaves, degrees: 4).Sounds(Sounds.Tap.Rustle);
    }

    /// <summary>Adds a mole behind a door. A touch or a key opens the door for a moment, and lets a child take the mole.</summary>
    private static void AddMole(this Piece landing)
    {
        const float AWAKE_SECONDS = 3;

        Piece home = landing.AddGroup("Mole's home", -94, 0).Layers(MoleHole);
        Piece mole = home.AddGroup("Mole").Layers(MoleWaving).Eats();
        Piece door = home.AddGroup("Door").Layers(MoleDoor);

        // While the door is shut, the mole is hidden as well: its claws are wider than the door.
        Switch awake = home.AddSwitch().Hides(door).LetsFingersTake(mole).Shows(mole);
        awake.TurnsOffAfter(AWAKE_SECONDS);

        Moment touched = home.Pressed();
        Moment unlocked = door.Unlocked();
        WakeMoleAt(touched);
        WakeMoleAt(unlocked);

        void WakeMoleAt(Moment opened) =>
            opened.TurnsOn(awake).Hops(mole, height: 8).Sounds(Sounds.Door.CupboardOpen).Sounds(Sounds.Animal.Mouse);
    }
}
