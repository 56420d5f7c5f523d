using Content.Water;
using static Content.Pictures.Cafe;

namespace Content.Cooking;

/// <summary>A drinks machine with three taps. A knob chooses the colour of the drink from the right one.</summary>
public static class DrinksMachines
{
    private const float TAP_SPACING = 92; // pixels
    private const float TANK_Y = -222; // pixels from the foot of the machine up to that of its tanks
    private const float BUTTON_Y = -170; // pixels from the foot of the machine
    private const float KNOB_STEP_DEGREES = 60; // from one colour to the next

    // The colours round the knob, clockwise. The right tap has the first one until the knob is turned.
    private static readonly Color[] _knobColors =
    [
        Color.Hex(0x7fcb62), Color.Hex(0x5fb4e8), Color.Hex(0xa583e0), Color.Hex(0xf4596b), Color.Hex(0xff9f45), Color.Hex(0xffd650),
    ];

    private static readonly LiquidLook _inCup = new(CupLiquid, CupSurface, SmoothieFoam, Level: 44) { RimHeight = 56 };

    /// <summary>A cup with the café's stripes.</summary>
    public static readonly ToyKind Cup =
        Glassware.Vessel("Cafe cup", Stuff.Glass, LiquidItemBase.LiquidVolume.Small, CupBack, _inCup, CupFront, (-21, -56));

    /// <summary>Adds tanks, taps and buttons to a piece that stands on a counter, and so makes a drinks machine of it.</summary>
    /// <returns>The places for cups below its taps, from left to right.</returns>
    public static Holder[] AddDrinksMachine(this Piece machine)
    {
        Color[] colors = [Drinks.OrangeJuice, Drinks.BerryJuice, _knobColors[0]]; // one for each tap, from left to right

        // The parts are drawn in this order: whatever is added later is in front.
        var tanks = new Piece[colors.Length];
        for (int i = 0; i < colors.Length; i++) tanks[i] = machine.AddTank(TapX(i), colors[i]);
        machine.Put(DrinksBack).WobblesWhenPressed(Sounds.Tap.Metal);
        (LiquidPouringMachine pouring, Holder[] places) = machine.AddTaps(colors);
        machine.Put(DrinksFront);
        machine.AddShelf(left: -150, right: 210, TANK_Y); // in front of the tanks and beside them
        Piece[] buttons = machine.AddButtons(pouring, colors);
        machine.AddKnob(pouring, tanks[^1], buttons[^1]);
        return places;
    }

    /// <returns>The middle of a tap, of which there are three.</returns>
    private static float TapX(int index) => TAP_SPACING * (index - 1);

    private static Piece AddTank(this Piece machine, float x, Color color)
    {
        machine.Put(DrinksTankBack, x, TANK_Y);
        Piece liquid = machine.Put(DrinksTankLiquid, x, TANK_Y).Tinted(color);
        machine.Put(DrinksTankFront, x, TANK_Y).Pressed().Wobbles(liquid).Sounds(Sounds.Water.Bubbles);
        return liquid;
    }

    /// <summary>
    /// Adds the taps, with a place for a cup below each. They work only once <see cref="AddButtons"/> has given them their buttons.
    /// </summary>
    private static (LiquidPouringMachine Pouring, Holder[] Places) AddTaps(this Piece machine, Color[] colors)
    {
        LiquidPouringMachine pouring = machine.AddPouringMachine();
        pouring.juiceTaps = new LiquidPouringMachine.JuiceTap[colors.Length];
        var places = new Holder[colors.Length];
        for (int i = 0; i < colors.Length; i++)
        {
            places[i] = machine.UnderTap(TapX(i), -26, width: TAP_SPACING);
            ParticleSystemEntity stream = machine.AddStream(TapX(i), -114, fall: 88);
            pouring.juiceTaps[i] = PouringTaps.NewTap(button: null, places[i], stream, colors[i]);
        }
        return (pouring, places);
    }

    /// <summary>Adds a button for each tap, and makes the tap answer it.</summary>
    private static Piece[] AddButtons(this Piece machine, LiquidPouringMachine pouring, Color[] colors)
    {
        var buttons = new Piece[colors.Length];
        for (int i = 0; i < colors.Length; i++)
        {
            Moment pressed = machine.AddButton(TapButton, TapButtonPressed, TapX(i), BUTTON_Y).Sounds(Sounds.Switch.Knob);
            buttons[i] = pressed.Owner.Tinted(colors[i]);
            pouring.juiceTaps[i].clickable = buttons[i].Clickable;
        }
        return buttons;
    }

    /// <summary>Adds a knob. Each touch turns it to the next colour, which the last tap gets, with its tank and its button.</summary>
    private static void AddKnob(this Piece machine, LiquidPouringMachine pouring, Piece tank, Piece button)
    {
        SpriteRenderer[] tintedParts = [tank.Renderer, .. button.GameObject.GetComponentsBelow<SpriteRenderer>(includeInactive: true)];
        Piece knob = machine.AddGroup("Colour knob", 176, BUTTON_Y);
        Piece pointer = knob.Put(ColourKnob).Turned(-KNOB_STEP_DEGREES);
        ActionTransform turn = Motions.TurnFurther(pointer, KNOB_STEP_DEGREES, seconds: 0.2f, EaseType.BackOut);
        EventSequencer colorChanges = machine.AddColorChanges(knob, pouring, tintedParts);
        knob.TouchArea(0, 0, width: 70, height: 70).Pressed().Sounds(Sounds.Switch.Knob).Does(turn.Execute)
            .Event.WireCall(() => colorChanges.Play(rewind: false));
    }

    /// <summary>
    /// Adds a sequence with a step for each colour. Each time that it is played, it makes one step. After the last colour it begins anew.
    /// </summary>
    private static EventSequencer AddColorChanges(
        this Piece machine, Piece knob, LiquidPouringMachine pouring, SpriteRenderer[] tintedParts)
    {
        int lastTap = pouring.juiceTaps.Length - 1;
        FlatLightReceiver light = machine.GetOrAdd<FlatLightReceiver>(); // lights the parts, and so has to know their own colours
        EventSequencer changes = knob.Add<EventSequencer>();
        Color[] colorsInTurn = [.. _knobColors[1..], _knobColors[0]]; // the tap has the first colour already
        foreach (Color color in colorsInTurn)
        {
            FrameworkEvent step = changes.AddStep();
            changes.modules[^1].endBehaviour = EventSequencer.Module.EndBehaviour.Stop;
            step.WireCall(() => pouring.SetJuiceTapColor(lastTap, color));
            foreach (SpriteRenderer part in tintedParts) step.WireCall(() => light.SetOriginalColor(part, color));
        }
        changes.endBehaviour = EventSequencer.EndBehaviour.RewindAndPlay;
        return changes;
    }
}
