using static Content.Pictures.Playroom;

namespace Content.Toys;

/// <summary>
/// A machine with two wheels: the left one blows bubbles from the funnel, the right one lets the frog out, as does whatever is put into
/// the funnel.
/// </summary>
public static class FrogMachines
{
    private const float TURN_SECONDS = 0.9f;
    private const float FUNNEL = -58;
    private const float RIM = -261;
    private const float DEEP = 24;
    private const float TOP = -174;

    public static void AddFrogMachine(this Stage room, float x, float y)
    {
        Piece machine = room.Stand("Machine", x, y, shadow: 124);
        Piece funnel = machine.Put(MachineBack);
        Piece frog = machine.Put(MachineJack, 60, -64).IgnoredByFingers();
        Holder inside = machine.Container(FUNNEL, RIM + DEEP, width: 90, reach: 120).ByTheFoot().Capacity(1).Swapping().EndsBelow(-DEEP);
        machine.Layers(MachineFront).Answers(Sounds.Tap.Metal);
        machine.Shelf(-20, 110, TOP);

        Switch blowing = machine.Switch().Streams(Puff.Bubbles, FUNNEL, RIM, perSecond: 9);
        machine.AddWheel("Left wheel", -52, Color.Hex(0x6cc0d8)).Wobbles(funnel).Sounds(Sounds.Water.Bubbles)
            .TurnsOn(blowing).After(2.5f).TurnsOff(blowing);

        Switch sprung = machine.Switch().Moves(frog, 0, -150);
        sprung.TurnedOn.Sounds(Sounds.Tap.Boing).Sounds(Sounds.Animal.Frog).Swings(frog).Puffs(Puff.Confetti, 60, -220)
            .After(2).TurnsOff(sprung);
        inside.Given.TurnsOn(sprung);
        machine.AddWheel("Right wheel", 52, Color.Hex(0x9d7fd6)).After(TURN_SECONDS / 2).TurnsOn(sprung);
    }

    /// <summary>A wheel that is touched makes one whole turn, and takes no finger meanwhile.</summary>
    private static Moment AddWheel(this Piece machine, string name, float x, Color colour)
    {
        Piece wheel = machine.Thing(name, x, -75);
        Piece spokes = wheel.Put(MachineWheel).Tinted(colour);
        Moment turned = wheel.Pulled().Spins(spokes, seconds: TURN_SECONDS).Sounds(Sounds.Clock.WindUp);

        BoxCollider2D touch = wheel.GetOrAdd<BoxCollider2D>();
        turned.Event.WireSet(() => touch.IsEnabled, false);
        turned.After(TURN_SECONDS).Event.WireSet(() => touch.IsEnabled, true);
        return turned;
    }
}
