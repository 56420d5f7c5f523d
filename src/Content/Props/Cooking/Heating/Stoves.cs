using static Content.Pictures.Cooking;

namespace Content.Cooking;

/// <summary>A stove with two rings, an oven below them and a hood above.</summary>
public static class Stoves
{
    /// <summary>The name of the lure on a lit ring, over which pots and pans react.</summary>
    internal const string FLAMES = "Flames";

    // Pixels from the foot of the stove.
    private const float RING_X = 58; // from the middle to either side
    private const float RING_Y = -172;
    private const float KNOB_X = 94; // from the middle to either side
    private const float KNOB_Y = -127;

    private const float HOOD_Y = 268; // pixels from the top of the room, wherever the stove stands

    /// <returns>The rings, and the inside of the oven.</returns>
    public static (Holder Left, Holder Right, Holder Oven) AddStove(this Stage room, float x, float y, bool isOvenOpen = false)
    {
        room.AddHood(x, HOOD_Y);
        Piece stove = room.AddFurniture("Stove", x, y, shadowRadius: 124);
        Holder oven = stove.AddOven(Cooker, isOvenOpen);
        Switch leftKnob = stove.AddKnob(-KNOB_X, KNOB_Y);
        Holder left = stove.AddRing(-RING_X, RING_Y, leftKnob);
        Switch rightKnob = stove.AddKnob(KNOB_X, KNOB_Y);
        Holder right = stove.AddRing(RING_X, RING_Y, rightKnob);
        return (left, right, oven);
    }

    /// <summary>Adds a knob that switches a ring on and off.</summary>
    public static Switch AddKnob(this Piece stove, float x, float y) =>
        stove.AddToggle(KnobOff, KnobOn, x, y, sound: Sounds.Switch.Knob, glows: true);

    /// <summary>Adds a ring, which heats the pan, the pot or the kettle on it.</summary>
    /// <param name="lit">Lights the ring while it is on. The components of the ring are told of each change.</param>
    public static Holder AddRing(this Piece stove, float x, float y, Switch lit)
    {
        Piece hob = stove.AddGroup("Hob", x, y);
        Piece cold = hob.Put(BurnerCold);
        Piece hot = hob.Put(BurnerHot).Glowing();
        Holder ring = new Holder(hob.AddGroup("Ring", 0, 4), Board.Box(0, -50, width: 110, height: 150), SocketTagValues.KITCHEN_STOVE)
            .WithoutPreview() // the flames already move the picture of a pan that is held over them
            .HoldsByTheFoot().RequiresExactAim();

        Stove heat = ring.Add<Stove>(); // cooks what is on the ring
        heat.stoveSocket = ring.Socket;
        DataHolderBool isLit = ring.Add<DataHolderBool>(); // tells StoveKettle whether the ring is lit
        isLit.values = [false];
        StoveKettle kettle = ring.Add<StoveKettle>(); // lets a kettle steam and whistle
        kettle.whistleSound = ring.AddSoundPlayer(Sounds.Appliance.Whistle);

        lit.Hides(cold).Shows(hot).Shows(hob.AddLure(FLAMES, 0, -45, width: 90, height: 110));
        lit.TurnedOn.Sounds(Sounds.House.Ignite).Event.WireCall(() => isLit.SetValue(true, 0, add: true))
            .Wire(heat.StartStove, kettle.Play);
        lit.TurnedOff.Event.WireCall(() => isLit.SetValue(false, 0, add: true)).Wire(heat.StopStove, kettle.Stop);

        ring.SizzlesWhileCooking(heat);
        ring.CooksOnAfterLoad(heat);
        return ring;
    }

    private static void SizzlesWhileCooking(this Holder ring, Stove heat)
    {
        Switch cooking = ring.AddSwitch().Loops(Sounds.Kitchen.Sizzle, volume: 0.6f).Streams(Puff.Steam, 0, -60);
        ring.When(heat.BeginCook).TurnsOn(cooking);
        ring.When(heat.EndCook).TurnsOff(cooking);
    }

    /// <summary>Lets food that was left on a lit ring cook on when the child comes back.</summary>
    private static void CooksOnAfterLoad(this Holder ring, Stove heat)
    {
        ActionConditions startIfLit = ring.Add<ActionConditions>();
        startIfLit.If(When.Member((Stove it) => it.isOn).OfSource.Yes, heat.StartStove);
        ring.AfterLoad().Does(startIfLit.Execute);
    }
}
