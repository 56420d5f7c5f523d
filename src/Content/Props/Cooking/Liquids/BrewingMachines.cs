using Content.Water;
using static Content.Pictures.WitchKitchen;

namespace Content.Cooking;

/// <summary>
/// A machine with a tank of potion. Its tap pours the potion into a mug, and the tank runs out. The valve on top fills the tank again, or
/// fills a full one with a potion of another colour.
/// </summary>
/// <remarks>
/// Two components share the tap. After a touch, <see cref="LiquidPouringMachine"/> lets it run into the mug. Then
/// <see cref="CorvelleSecondBrewingMachine"/> empties the tank, and keeps fingers off the tap until there is potion again.
/// </remarks>
public static class BrewingMachines
{
    // Pixels from the machine's foot. Negative y are above the foot.
    private const float FULL_LEVEL_Y = -408;
    private const float EMPTY_LEVEL_Y = -244;
    private const float VALVE_Y = -464;
    private const float STREAM_Y = VALVE_Y + 28; // where the potion runs into the tank
    private const float MUG_Y = -44;

    private static readonly Color[] _potions =
    [
        Color.Hex(0xff7db4), Color.Hex(0x9be04a), Color.Hex(0x58c8ee), Color.Hex(0xffb83d), Color.Hex(0xb07cf0), Color.Hex(0xff6f5e),
    ];

    private static readonly LiquidLook _inMug = new(MugDrink, Pictures.Cooking.MugSurface, Foam: null, Level: 59);

    /// <summary>A blue mug with a smile.</summary>
    public static readonly ToyKind SmilingMug = Glassware.Vessel(
        "Smiling mug cup", Stuff.Glass, LiquidItemBase.LiquidVolume.Small, MugBack, _inMug, MugFront, (-25, -58));

    private static readonly Puff _cloud =
        new("Brewer's cloud", new(BrewerPuff) { Count = 3, Size = 0.5f, Speed = 0.8f, Seconds = 1.4f, SpreadDegrees = 20 });

    /// <summary>Adds the machine with its tank, its valve and its tap, and a mug below the tap.</summary>
    public static void AddBrewer(this Stage room, float x, float y)
    {
        Piece machine = room.AddFurniture("Brewing machine", x, y, shadowRadius: 140).Layers(BrewerBack);
        Piece liquid = machine.Put(BrewerLiquid, 0, FULL_LEVEL_Y).Tinted(_potions[0]);
        ParticleSystemEntity stream = machine.AddStream(0, STREAM_Y, fall: EMPTY_LEVEL_Y - STREAM_Y);
        stream.size = new Vector2(0.22f);
        stream.startColor = _potions[0];
        stream.endColor = _potions[0];
        Piece front = machine.Put(BrewerFront);
        Piece valve = machine.AddGroup("Valve", 0, VALVE_Y).Layers(BrewerValve).TouchDisc(width: 120);
        front.Tapped().Wobbles().Sounds(Sounds.Witch.Burp).Wobbles(valve); // the valve wobbles to show that it can be turned
        valve.Pulled().Sounds(Sounds.Vending.CrankTurns, volume: 0.6f).Puffs(_cloud, 156, -46);

        CorvelleSecondBrewingMachine brewing = machine.AddTank(liquid, stream, valve);
        machine.AddTap(brewing);
    }

    /// <summary>Adds the component that fills and empties the tank.</summary>
    /// <param name="liquid">The potion in the tank, which is full now.</param>
    /// <param name="stream">The potion that runs into the tank.</param>
    private static CorvelleSecondBrewingMachine AddTank(this Piece machine, Piece liquid, ParticleSystemEntity stream, Piece valve)
    {
        CorvelleSecondBrewingMachine tank = machine.Add<CorvelleSecondBrewingMachine>();
        tank.valve = valve.Clickable;
        tank.liquid = liquid.Transform;
        tank.pouringPs = stream;
        tank.maxLiquidLevel = liquid.Transform.Y;
        tank.minLiquidLevel = tank.maxLiquidLevel - Board.Units(EMPTY_LEVEL_Y - FULL_LEVEL_Y); // lower, as units count upwards
        tank.isFull = true;
        tank.currentColor = _potions[0];

        // The names of these two fields are swapped: "pouringSound" is heard while the tank runs out.
        tank.pouringSound = machine.AddSoundPlayer(Sounds.Brewing.Drain);
        tank.emptyingSound = valve.AddSoundPlayer(Sounds.Brewing.Fill);

        // The component finds these two by itself: the colours on its own object, and the action that changes the colour on the liquid's.
        machine.Add<DataHolderColor>().values = [.. _potions];
        ActionSpriteTint tint = liquid.Add<ActionSpriteTint>();
        tint.target = liquid.Transform;
        tint.property.duration = 0.2f;
        return tank;
    }

    /// <summary>Adds the tap, with a mug below it. While the tap runs, the tank runs out.</summary>
    private static void AddTap(this Piece machine, CorvelleSecondBrewingMachine brewing)
    {
        Holder mugPlace = machine.UnderTap(1, MUG_Y, width: 110);
        mugPlace.AddToy(SmilingMug);
        ParticleSystemEntity stream = machine.AddStream(10, -108, fall: 58);

        Piece tap = machine.AddGroup("Tap", -9, -134).Scaled(0.8f);
        Piece shut = tap.Put(SpoutClosed);
        Piece open = tap.Put(SpoutOpen);
        tap.TouchArea(8, -10, width: 130, height: 90).Pressed().Sounds(Sounds.Switch.Knob);
        Switch running = tap.AddSwitch().Opens(shut, open, DoorSounds.Lid);
        brewing.tap = (BoxCollider2D)tap.Clickable.clickableCollider; // the touch area is a box
        brewing.machine = machine.AddPouring(tap, mugPlace, stream, running);
        running.EmptiesTank(brewing);
    }

    /// <summary>Adds the component that pours the potion into the mug after a touch on the tap.</summary>
    /// <param name="running">Is on while the tap runs.</param>
    private static LiquidPouringMachine AddPouring(
        this Piece machine, Piece tap, Holder mugPlace, ParticleSystemEntity stream, Switch running)
    {
        LiquidPouringMachine pouring = machine.AddPouringMachine();
        LiquidPouringMachine.JuiceTap juiceTap = PouringTaps.NewTap(tap.Clickable, mugPlace, stream, _potions[0]);
        pouring.juiceTaps = [juiceTap];
        juiceTap.BeginPouring.Wire(running.State.Execute);
        juiceTap.EndPouring.Wire(running.State.Revert);
        return pouring;
    }

    /// <summary>
    /// Empties the tank if the tap still runs a moment after a touch. Over a full mug the tap stops at once, and the tank stays full.
    /// </summary>
    private static void EmptiesTank(this Switch running, CorvelleSecondBrewingMachine brewing)
    {
        const float SECONDS_UNTIL_SURE = 0.2f; // by then, a tap over a full mug has stopped

        ActionConditions emptyTankIfRunning = running.AddConditions().If(Switch.IsOn.Yes, brewing.StartEmptyingLiquid);
        running.TurnedOn.After(SECONDS_UNTIL_SURE).Does(emptyTankIfRunning.Execute);
    }
}
