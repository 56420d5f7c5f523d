using static Content.Pictures.Cooking;

namespace Content.Cooking;

/// <summary>A stove under its hood: two rings, each with its knob, over an oven.</summary>
public static class Stoves
{
    /// <summary>What pots and pans react over.</summary>
    internal const string FLAMES = "Flames";

    private const float RINGS = -172; // pixels

    /// <returns>Its rings, and its oven's inside.</returns>
    public static (Holder Left, Holder Right, Holder Oven) AddStove(this Stage room, float x, float y, bool isOvenOpen = false)
    {
        room.AddHood(x, 268);
        Piece stove = room.Stand("Stove", x, y, shadow: 124);
        Holder oven = stove.AddOven(Cooker, isOvenOpen);
        return (stove.AddRing(-58, RINGS, stove.AddKnob(-94, -127)), stove.AddRing(58, RINGS, stove.AddKnob(94, -127)), oven);
    }

    /// <summary>Adds a knob for a ring.</summary>
    public static Switch AddKnob(this Piece stove, float x, float y) =>
        stove.Toggle(KnobOff, KnobOn, x, y, sound: Sounds.Switch.Knob, glows: true);

    /// <summary>Adds a place that heats whatever pan, pot or kettle stands on it while it is lit.</summary>
    public static Holder AddRing(this Piece stove, float x, float y, Switch lit)
    {
        Piece hob = stove.Thing("Hob", x, y);
        Piece cold = hob.Put(BurnerCold);
        Piece hot = hob.Put(BurnerHot).Glowing();
        Holder ring = new Holder(hob.Thing("Ring", 0, 4), Board.Box(0, -50, 110, 150), SocketTagValues.KITCHEN_STOVE)
            .WithoutPreview() // the flames move the same picture
            .ByTheFoot().Choosy();

        Stove heat = ring.Add<Stove>();
        DataHolderBool isLit = ring.Add<DataHolderBool>();
        StoveKettle kettle = ring.Add<StoveKettle>();
        heat.stoveSocket = ring.Socket;
        isLit.values = [false];
        kettle.whistleSound = ring.Player(Sounds.Appliance.Whistle);

        lit.Hides(cold).Shows(hot).Shows(hob.Lure(FLAMES, 0, -45, width: 90, height: 110));
        lit.TurnedOn.Sounds(Sounds.House.Ignite).Event.WireCall(() => isLit.SetValue(true, 0, add: true))
            .Wire(heat.StartStove, kettle.Play);
        lit.TurnedOff.Event.WireCall(() => isLit.SetValue(false, 0, add: true)).Wire(heat.StopStove, kettle.Stop);

        Switch cooking = ring.Switch().Loops(Sounds.Kitchen.Sizzle, volume: 0.6f).Streams(Puff.Steam, 0, -60);
        ring.When(heat.BeginCook).TurnsOn(cooking);
        ring.When(heat.EndCook).TurnsOff(cooking);

        // A pan that was left on the fire cooks on.
        ActionConditions relight = ring.Add<ActionConditions>();
        relight.AddCase(When.Member((Stove it) => it.isOn).OfSource.Yes).executeEvents!.Wire(heat.StartStove);
        ring.AfterLoad().Does(relight.Execute);
        return ring;
    }
}
