using static Content.Pictures.Playroom;

namespace Content.Toys;

/// <summary>
/// A machine with a funnel and two wheels. The left wheel blows bubbles out of the funnel. The right wheel makes a toy frog jump out, and
/// so does anything that is put into the funnel.
/// </summary>
public static class FrogMachines
{
    private const float SECONDS_PER_TURN = 0.9f; // of a wheel
    private const float SECONDS_WITH_BUBBLES = 2.5f;
    private const float SECONDS_WITH_FROG = 2;

    // Pixels from the foot of the machine.
    private const float FUNNEL_X = -58;
    private const float FUNNEL_RIM_Y = -261;
    private const float FUNNEL_DEPTH = 24;
    private const float FROG_X = 60;

    public static void AddFrogMachine(this Stage room, float x, float y)
    {
        Piece machine = room.AddFurniture("Machine", x, y, shadowRadius: 124);
        Piece funnel = machine.Put(MachineBack);
        Piece frog = machine.Put(MachineJack, FROG_X, -64).IgnoredByFingers();

        // What is put into the funnel sinks behind its rim, and the lower part is hidden.
        Holder inside = machine.AddContainer(FUNNEL_X, FUNNEL_RIM_Y + FUNNEL_DEPTH, width: 90, reachAbove: 120)
            .HoldsByTheFoot().Capacity(1).DropsOldestWhenFull().HidesBelow(-FUNNEL_DEPTH);
        machine.Layers(MachineFront).WobblesWhenPressed(Sounds.Tap.Metal);
        machine.AddShelf(left: -20, right: 110, y: -174); // on top, beside the funnel

        Switch blowing = machine.AddSwitch().Streams(Puff.Bubbles, FUNNEL_X, FUNNEL_RIM_Y, perSecond: 9);
        Moment leftWheelTurns = machine.AddWheel("Left wheel", -52, Color.Hex(0x6cc0d8));
        leftWheelTurns.Wobbles(funnel).Sounds(Sounds.Water.Bubbles).TurnsOn(blowing).After(SECONDS_WITH_BUBBLES).TurnsOff(blowing);

        Switch frogIsOut = machine.AddSwitch().Moves(frog, 0, -150);
        frogIsOut.TurnedOn.Sounds(Sounds.Tap.Boing).Sounds(Sounds.Animal.Frog).Swings(frog).Puffs(Puff.Confetti, FROG_X, -220)
            .After(SECONDS_WITH_FROG).TurnsOff(frogIsOut);
        inside.GivenByFinger.TurnsOn(frogIsOut);
        Moment rightWheelTurns = machine.AddWheel("Right wheel", 52, Color.Hex(0x9d7fd6));
        rightWheelTurns.After(SECONDS_PER_TURN / 2).TurnsOn(frogIsOut);
    }

    /// <summary>Adds a wheel that makes one turn at a touch. While it turns, it takes no other touch.</summary>
    /// <returns>The moment at which it begins to turn.</returns>
    private static Moment AddWheel(this Piece machine, string name, float x, Color color)
    {
        Piece wheel = machine.AddGroup(name, x, -75);
        Piece spokes = wheel.Put(MachineWheel).Tinted(color);
        Moment turns = wheel.Pulled().Spins(spokes, seconds: SECONDS_PER_TURN).Sounds(Sounds.Clock.WindUp);

        // Without its touch area, the wheel takes no touches until it stands still.
        BoxCollider2D touchArea = wheel.GetOrAdd<BoxCollider2D>();
        turns.Event.WireSet(() => touchArea.IsEnabled, false);
        turns.After(SECONDS_PER_TURN).Event.WireSet(() => touchArea.IsEnabled, true);
        return turns;
    }
}
