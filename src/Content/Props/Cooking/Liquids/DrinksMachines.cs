using Content.Water;
using static Content.Pictures.Cafe;

namespace Content.Cooking;

/// <summary>A drinks machine of three taps, whose colour knob says what the nearest of them pours.</summary>
public static class DrinksMachines
{
    private const float EVERY = 92; // pixels between two taps
    private const float COLOR_EVERY = 60; // degrees of the knob

    // As they lie round the knob, clockwise.
    private static readonly Color[] _dial =
    [
        Color.Hex(0x7fcb62), Color.Hex(0x5fb4e8), Color.Hex(0xa583e0), Color.Hex(0xf4596b), Color.Hex(0xff9f45), Color.Hex(0xffd650),
    ];

    private static readonly LiquidLook _inCup = new(CupLiquid, CupSurface, SmoothieFoam, 44) { Rim = 56 };

    /// <summary>With the café's stripes.</summary>
    public static readonly ToyKind Cup =
        Glassware.Vessel("Cafe cup", Stuff.Glass, LiquidItemBase.LiquidVolume.Small, CupBack, _inCup, CupFront, (-21, -56));

    /// <summary>Makes it of a thing that stands on a counter; gives the places below its taps.</summary>
    public static Holder[] AddDrinksMachine(this Piece machine)
    {
        Color[] colors = [Drinks.OrangeJuice, Drinks.BerryJuice, _dial[0]];
        Piece[] tanks = [.. colors.Select((color, i) => machine.AddTank(EVERY * (i - 1), color))];
        machine.Put(DrinksBack).Answers(Sounds.Tap.Metal);

        LiquidPouringMachine works = machine.Add<LiquidPouringMachine>();
        works.fillingSpeed = 0.1f;
        works.workDuration = 3;
        Holder[] places = new Holder[colors.Length];
        works.juiceTaps = [.. colors.Select((color, i) =>
        {
            places[i] = machine.UnderTap(EVERY * (i - 1), -26, EVERY);
            return new LiquidPouringMachine.JuiceTap
            {
                socket = places[i].Socket,
                particleSystem = machine.Stream(EVERY * (i - 1), -114, fall: 88),
                color = color,
                withoutCupPouringSound = Sounds.Water.Running,
                withCupPouringSound = Sounds.Water.Pouring,
            };
        })];

        machine.Put(DrinksFront);
        machine.Shelf(-150, 210, -222); // before and beside the tanks
        Piece[] buttons = [.. colors.Select((color, i) =>
            machine.Button(TapButton, TapButtonPressed, EVERY * (i - 1), -170).Sounds(Sounds.Switch.Knob).Owner.Tinted(color))];
        foreach ((int i, Piece button) in buttons.Index()) works.juiceTaps[i].clickable = button.Clickable;
        machine.AddKnob(works, tanks[^1], buttons[^1]);
        return places;
    }

    private static Piece AddTank(this Piece machine, float x, Color color)
    {
        machine.Put(DrinksTankBack, x, -222);
        Piece liquid = machine.Put(DrinksTankLiquid, x, -222).Tinted(color);
        machine.Put(DrinksTankFront, x, -222).Pressed().Wobbles(liquid).Sounds(Sounds.Water.Bubbles);
        return liquid;
    }

    // Each touch turns it on to the next colour, which the tank, the button and the tap beside it take.
    private static void AddKnob(this Piece machine, LiquidPouringMachine works, Piece tank, Piece button)
    {
        Piece knob = machine.Thing("Colour knob", 176, -170);
        Piece pointer = knob.Put(ColourKnob).Turned(-COLOR_EVERY);
        ActionTransform turn = Motions.Turn(pointer, 0, seconds: 0.2f, EaseType.BackOut);
        turn.m_transform.Rotation.animationType = ActionModule.AnimateType.ChangeBy;
        turn.m_transform.Rotation.rotation = -COLOR_EVERY;

        int tap = works.juiceTaps.Length - 1;
        FlatLightReceiver light = machine.Own<FlatLightReceiver>();
        EventSequencer dial = knob.Add<EventSequencer>();
        for (int i = 1; i <= _dial.Length; i++)
        {
            Color color = _dial[i % _dial.Length];
            FrameworkEvent step = dial.AddStep();
            dial.modules[^1].endBehaviour = EventSequencer.Module.EndBehaviour.Stop;
            step.WireCall(() => works.SetJuiceTapColor(tap, color));
            foreach (SpriteRenderer white in (SpriteRenderer[])
                [tank.Renderer, .. button.GameObject.GetComponentsBelow<SpriteRenderer>(includeInactive: true)])
                step.WireCall(() => light.SetOriginalColor(white, color));
        }
        dial.endBehaviour = EventSequencer.EndBehaviour.RewindAndPlay;
        knob.TouchArea(0, 0, 70, 70).Pressed().Sounds(Sounds.Switch.Knob).Does(turn.Execute)
            .Event.WireCall(() => dial.Play(rewind: false));
    }
}
