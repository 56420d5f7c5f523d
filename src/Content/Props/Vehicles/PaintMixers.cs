using static Content.Pictures.Garage;

namespace Content.Vehicles;

/// <summary>
/// A mixer for car paint, with a funnel for each of three colours. A touch opens or shuts a funnel, and the open ones decide the colour of
/// the paint. While the mixer works, the robot of the <see cref="CarMachines"/> sprays the car with that paint.
/// </summary>
internal static class PaintMixers
{
    private const string BUTTON = "mixButton"; // CarService takes every button for that of a mixer if it doesn't know its name

    /// <summary>The paint that the mixer makes of the colours whose funnels are open.</summary>
    private static readonly Mixture[] _mixtures =
    [
        new(Red: false, Yellow: false, Blue: false, Color.White),
        new(Red: true, Yellow: false, Blue: false, Color.Hex(0xff6f66)),
        new(Red: false, Yellow: true, Blue: false, Color.Hex(0xffd23f)),
        new(Red: true, Yellow: true, Blue: false, Color.Hex(0xffa24a)), // orange
        new(Red: false, Yellow: false, Blue: true, Color.Hex(0x4fb3f0)),
        new(Red: true, Yellow: false, Blue: true, Color.Hex(0xa07fe8)), // violet
        new(Red: false, Yellow: true, Blue: true, Color.Hex(0x6fc95f)), // green
        new(Red: true, Yellow: true, Blue: true, Color.Hex(0x9b6b4c)), // brown
    ];

    /// <summary>Adds the mixer with its foot at this position.</summary>
    /// <param name="working">Is on while any machine of the garage works.</param>
    /// <param name="carArea">Where a car can be painted.</param>
    /// <param name="spray">The picture of the paint that the robot sprays.</param>
    /// <returns>The button that starts the mixer.</returns>
    public static Clickable AddMixer(this Stage room, Switch working, Piece carArea, Piece spray, float x, float y)
    {
        Piece mixer = room.AddGroup("Mixer", x, y).CastsShadow(radiusX: 106, radiusY: 8).Layers(MixerBack);
        Piece mist = carArea.AddGroup("Paint"); // is there only while the robot sprays, and colours the cars in it
        DataHolderColor carColor = mist.Add<DataHolderColor>();
        carColor.values = [Color.White];
        Piece paint = mixer.Put(MixerPaint1);
        ActionSpriteTint paintTint = paint.LitByLamps().AddTint(seconds: 0.6f);
        ActionSpriteTint sprayTint = spray.AddTint(seconds: 0.1f);
        Piece paddle = mixer.AddGroup("Paddle", 0, -120).Layers(MixerPaddle);
        mixer.AddGroup("Front").Layers(MixerFront).TouchArea(0, -190, width: 160, height: 150)
            .Pressed().Wobbles(mixer).Sounds(Sounds.Kitchen.Stir);

        // Each change of the funnels gives the paint in the mixer its new colour at once. The spray takes it when the mixer starts.
        Switch[] funnels = mixer.AddFunnels();
        foreach ((int i, Mixture mixture) in _mixtures.Index())
        {
            Color color = mixture.Result;
            Color coat = color.WithoutGloss();
            FrameworkEvent mixed = mixer.AddEventFor(mixture, $"Mixture {i}", funnels);
            mixed.WireCall(() => carColor.SetValue(coat, index: 0, add: false));
            mixed.WireCall(() => paintTint.SetExecuteColor(color));
            mixed.WireCall(() => sprayTint.SetExecuteColor(color));
            mixed.Wire(paintTint.Execute);
        }

        Switch mixing = mixer.AddSwitch().Loops(Sounds.Kitchen.Blender, volume: 0.6f)
            .Animates(paint, secondsEach: 0.15f, MixerPaint1, MixerPaint2, MixerPaint3)
            .Sways(paddle, degrees: 16, seconds: 0.8f).Shows(mist);
        mixing.TurnsOffAfter(CarService.MACHINE_SECONDS);
        mixing.TurnedOn.Does(sprayTint.Execute);
        TriggerEvents painting = mist.PaintsCars();
        mixing.TurnedOff.Does(painting.Clear, sprayTint.Revert);
        Moment start = mixer.AddStartButton(BUTTON, working, (ButtonMix, ButtonMixPressed, ButtonMixOff), -40, -54);
        return start.TurnsOn(mixing).Owner.Clickable;
    }

    /// <summary>Adds the areas that open and shut the funnels at a touch. The pictures of the funnels belong to the mixer.</summary>
    /// <returns>A switch for red, one for yellow and one for blue, which is on while the funnel is open.</returns>
    private static Switch[] AddFunnels(this Piece mixer)
    {
        Switch[] funnels =
        [
            AddFunnel("Funnel 0", -62, touchX: -8, touchWidth: 76), // red
            AddFunnel("Funnel 1", 0, touchX: 0, touchWidth: 60), // yellow
            AddFunnel("Funnel 2", 62, touchX: 8, touchWidth: 76), // blue
        ];
        foreach (Switch funnel in funnels)
        {
            funnel.TurnedOn.Sounds(Sounds.Tap.Plop).Puffs(Puff.Bubbles, 0, 60);
            funnel.TurnedOff.Sounds(Sounds.Water.Drain);
        }
        return funnels;

        Switch AddFunnel(string name, float x, float touchX, float touchWidth)
        {
            Piece funnel = mixer.AddGroup(name, x, -316).TouchArea(touchX, 0, touchWidth, height: 100);
            return funnel.AddSwitch().FlippedBy(funnel);
        }
    }

    /// <summary>Adds an event that is raised when exactly the funnels of this mixture are open.</summary>
    /// <param name="name">Begins the names of the parts that find this out.</param>
    private static FrameworkEvent AddEventFor(this Piece mixer, Mixture mixture, string name, Switch[] funnels)
    {
        // These are three empty parts, one within the other. Each is shown while its funnel is as the mixture needs it. So the innermost
        // part is enabled as soon as all three funnels are right.
        bool[] isOpen = [mixture.Red, mixture.Yellow, mixture.Blue];
        Piece part = mixer;
        for (int i = 0; i < funnels.Length; i++)
        {
            part = part.AddPivot($"{name}.{i}");
            if (isOpen[i]) funnels[i].Shows(part);
            else funnels[i].Hides(part);
        }
        return part.Add<MonoBehaviourEvents>().onEnable;
    }

    /// <summary>Makes the mist give its colour to every car in it.</summary>
    /// <returns>The sensor that notices the cars.</returns>
    private static TriggerEvents PaintsCars(this Piece mist)
    {
        // The mist sends a message to each car that comes into it. A car that takes paint answers, and then the mist gives it the colour.
        ActionReaction spray = mist.Add<ActionReaction>();
        TriggerEvents sensor = mist.SensesCars();
        sensor.AddVisitors().enterSendTarget!
            .WireCall(visitor => spray.SendReaction(visitor, CarCare.SPRAY_MESSAGE, strictKeyCheck: true, nthParent: 0));

        DynamicGetComponent coat = mist.AddFinder<DataHolderColor>();
        Transform source = mist.Transform;
        FrameworkEventTransform answered = new FrameworkEventTransform().CallsMethodOfVisitor(
            coat, () => coat.Supplied<DataHolderColor>().TransferValue(source, 0, saveValue: false, saveToIndex: 0));
        spray.senders = [new() { key = CarCare.SPRAY_MESSAGE, events = answered }];
        return sensor;
    }

    /// <summary>Which funnels are open for a mixture, and the colour that it has.</summary>
    private sealed record Mixture(bool Red, bool Yellow, bool Blue, Color Result);
}
