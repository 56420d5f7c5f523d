using static Content.Pictures.Garage;

namespace Content.Vehicles;

/// <summary>
/// A mixer for car paint, with a funnel for each of three colours. A touch opens or shuts a funnel, and the open ones decide the colour of
/// the paint. While the mixer works, the robot of the <see cref="CarMachines"/> sprays the car with that paint.
/// </summary>
internal static class PaintMixers
{
    // CarService knows the buttons of the other machines by their names, and takes any other button for that of a mixer.
    private const string BUTTON = "mixButton";

    /// <summary>The paint that the mixer makes of the colours whose funnels are open.</summary>
    private static readonly Mixture[] _mixtures =
    [
        new(Red: false, Yellow: false, Blue: false, Color.White),
        new(Red: true, Yellow: false, Blue: false, Color.Hex(CarCare.RED)),
        new(Red: false, Yellow: true, Blue: false, Color.Hex(CarCare.YELLOW)),
        new(Red: true, Yellow: true, Blue: false, Color.Hex(CarCare.ORANGE)),
        new(Red: false, Yellow: false, Blue: true, Color.Hex(CarCare.BLUE)),
        new(Red: true, Yellow: false, Blue: true, Color.Hex(CarCare.VIOLET)),
        new(Red: false, Yellow: true, Blue: true, Color.Hex(CarCare.GREEN)),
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
        Piece mist = carArea.AddGroup("Paint"); // shown only while the robot sprays
        DataHolderColor mistColor = mist.Add<DataHolderColor>();
        mistColor.values = [Color.White];
        Piece paint = mixer.Put(MixerPaint1);
        ActionSpriteTint paintTint = paint.LitByLamps().AddTint(seconds: 0.6f);
        ActionSpriteTint sprayTint = spray.AddTint(seconds: 0.1f);
        Piece paddle = mixer.AddGroup("Paddle", 0, -120).Layers(MixerPaddle);
        mixer.AddGroup("Front").Layers(MixerFront).TouchArea(0, -190, width: 160, height: 150)
            .Pressed().Wobbles(mixer).Sounds(Sounds.Kitchen.Stir);

        Switch[] funnels = mixer.AddFunnels();
        foreach ((int i, Mixture mixture) in _mixtures.Index())
        {
            Color color = mixture.Result;
            Color colorOnCar = color.WithoutGloss(); // the gloss that lies over the paint of each car makes this look like the mixture
            FrameworkEvent mixed = mixer.AddEventFor(mixture, $"Mixture {i}", funnels);

            // The paint in the mixer changes at once. The mist and the spray are seen only when the mixer starts.
            mixed.WireCall(() => mistColor.SetValue(colorOnCar, index: 0, add: false));
            mixed.WireCall(() => paintTint.SetExecuteColor(color));
            mixed.WireCall(() => sprayTint.SetExecuteColor(color));
            mixed.Wire(paintTint.Execute);
        }

        Switch mixing = mixer.AddSwitch().Loops(Sounds.Kitchen.Blender, volume: 0.6f)
            .Animates(paint, secondsEach: 0.15f, MixerPaint1, MixerPaint2, MixerPaint3)
            .Sways(paddle, degrees: 16, seconds: 0.8f).Shows(mist);
        mixing.TurnsOffAfter(CarService.MACHINE_SECONDS);
        mixing.TurnedOn.Does(sprayTint.Execute);
        TriggerEvents carsInMist = mist.PaintsCars();
        mixing.TurnedOff.Does(carsInMist.Clear, sprayTint.Revert); // a car that stays there is new to the next mist, which paints it again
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
    /// <remarks>
    /// The funnels show and hide three empty parts, one within the other. Each is shown while its funnel is as the mixture needs it. So the
    /// innermost part is enabled as soon as all three funnels are right.
    /// </remarks>
    /// <param name="name">The beginning of the parts' names.</param>
    private static FrameworkEvent AddEventFor(this Piece mixer, Mixture mixture, string name, Switch[] funnels)
    {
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
        // The mist sends a message to whatever comes into it.
        ActionReaction spray = mist.Add<ActionReaction>();
        TriggerEvents sensor = mist.SensesCars();
        sensor.AddVisitors().enterSendTarget!.Sends(CarCare.SPRAY_MESSAGE, spray);

        // A car that takes paint answers the message. Its coat, which is the part that answers, then takes the colour of the mist, as it
        // does with that of a paint pot: see GarageCars.TakesPaint.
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
