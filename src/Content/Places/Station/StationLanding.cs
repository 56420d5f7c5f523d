using Content.Ways;
using static Content.Pictures.Station;

namespace Content;

/// <summary>The landing at the head of the escalator, the way out to the street, and the mole that dug the tunnels.</summary>
internal static class StationLanding
{
    private const float EXIT_X = 222;
    private const float LANDING_RIGHT = 370;
    private const float FOOT = 600;
    private const float TOP = -192;
    private const float THRESHOLD = FOOT + TOP - 12;

    public static Doorway WayOut(PlaceDefinition to) =>
        new(to, EXIT_X, THRESHOLD, exit => exit.Layers(Exit))
        {
            View = ExitView,
            ArrowTurn = -90,
            ArrowHeight = 348,
            ArrivesAside = 115,
        };

    public static void AddLanding(this Stage room)
    {
        Piece landing = room.Stand("Landing", LANDING_RIGHT, FOOT);
        room.Ground.KeepClearBehind(landing, Board.Units(LANDING_RIGHT));
        landing.Layers(Landing).Knocks(Sounds.Tap.Metal);
        landing.Shelf(-LANDING_RIGHT, 0, TOP).MadeOf(Grounds.Tiles);
        landing.AddMole();

        room.AddEscalator(LANDING_RIGHT + 300, FOOT);

        Piece pot = room.Stand("Plant", 106, FOOT + 44, shadow: 48);
        Piece leaves = pot.Put(Pictures.Salon.Plant);
        pot.Pressed().Swings(leaves, degrees: 4).Sounds(Sounds.Tap.Rustle);
    }

    private static void AddMole(this Piece landing)
    {
        Piece home = landing.Thing("Mole's home", -94, 0).Layers(MoleHole);
        Piece mole = home.Thing("Mole").Layers(MoleWaving).Eats();
        Piece door = home.Thing("Door").Layers(MoleDoor);
        Switch awake = home.Switch().Hides(door).LetsOut(mole).Shows(mole); // its claws are wider than the door
        awake.Lasts(3);
        foreach (Moment opened in new Moment[] { home.Pressed(), door.Unlocked() })
            opened.TurnsOn(awake).Hops(mole, height: 8).Sounds(Sounds.Door.CupboardOpen).Sounds(Sounds.Animal.Mouse);
    }
}
