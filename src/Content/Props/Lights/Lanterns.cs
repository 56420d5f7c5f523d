using static Content.Pictures.LivingRoom;

namespace Content.Lights;

/// <summary>
/// Two paper lanterns with faces, which hang side by side. A touch wakes one, and it shines, or sends it to sleep. Between them hangs a
/// heart. While it is red, the two are friends: the second lantern does whatever the first does. A touch on the heart makes it grey or red.
/// </summary>
public static class Lanterns
{
    private const float LANTERN_Y = 84; // pixels below the ceiling
    private const float HEART_Y = LANTERN_Y + 28; // pixels
    private const float SPACING = 190; // pixels between the middles of the lanterns
    private const float SECONDS_TO_FOLLOW = 0.4f; // until the second lantern does what the first did
    private const float NODDING_ANGLE = 14; // degrees counter-clockwise, of the face of a sleeping lantern
    private const string SNORE = "z Z";

    /// <summary>Hangs the lanterns from the ceiling. They sleep at first.</summary>
    /// <param name="x">The middle between the two.</param>
    /// <returns>A switch that is on while the first lantern is awake.</returns>
    public static Switch AddLanterns(this Stage room, float x)
    {
        Switch first = room.AddLantern("First lantern", x - SPACING / 2, Color.Hex(0xffd24a));
        Switch second = room.AddLantern("Second lantern", x + SPACING / 2, Color.Hex(0xff9ec4));

        Piece heart = room.AddGroup("Heart", x, HEART_Y);
        Piece grey = heart.Put(Icons.GreyHeart).ScaledToWidth(40);
        Piece red = heart.AddGroup("Red");
        red.Put(Icons.RedHeart).ScaledToWidth(44);
        Switch friends = heart.AddSwitch(isOn: true).Hides(grey).Shows(red);
        heart.Pressed().Flips(friends).Wobbles().Sounds(Sounds.Body.Kiss);
        friends.TurnedOn.Puffs(Puff.Hearts);

        // The second lantern follows the first one only while the red heart is shown. So the red heart is what listens to the first one.
        FrameworkEvent firstWoke = red.ListensTo(first, nameof(SwitchingAction.ExecuteEnd));
        second.Owner.When(firstWoke).After(SECONDS_TO_FOLLOW).TurnsOn(second);
        FrameworkEvent firstFellAsleep = red.ListensTo(first, nameof(SwitchingAction.RevertEnd));
        second.Owner.When(firstFellAsleep).After(SECONDS_TO_FOLLOW).TurnsOff(second);
        return first;
    }

    /// <summary>Adds a lantern that sleeps at first.</summary>
    /// <returns>A switch that is on while the lantern is awake.</returns>
    private static Switch AddLantern(this Stage room, string name, float x, Color colour)
    {
        Color sleepingColour = Color.Lerp(colour, Color.Hex(0xe4dcee), 0.6f);
        Piece lantern = room.AddGroup(name, x, LANTERN_Y);
        Piece light = lantern.AddLight(0, 0, size: 0.55f);
        Piece ball = lantern.AddGroup("Ball").LitByLamps();
        Piece paper = ball.Put(LanternPaper).Tinted(sleepingColour);
        ball.Put(LanternFittings);
        Piece face = ball.AddGroup("Face").Turned(-NODDING_ANGLE); // this method turns clockwise
        TextMesh snore = lantern.AddLettering(SNORE, 62, -46, size: 22);

        Switch awake = lantern.AddSwitch();
        lantern.TouchArea(0, 0, width: 110, height: 110).Pressed().Flips(awake);
        awake.Hides(face.Put(LanternAsleep)).Shows(face.Put(LanternAwake)).Shows(light);
        ChangeLook(awake.TurnedOn, colour, glow: 1, faceAngle: 0, text: "").Sounds(Sounds.Voice.Baby.Giggle).Wobbles(ball);
        ChangeLook(awake.TurnedOff, sleepingColour, glow: 0, NODDING_ANGLE, SNORE).Sounds(Sounds.Voice.Baby.Yawn).Wobbles(ball);
        return awake;

        // The face angle is counter-clockwise.
        Moment ChangeLook(Moment moment, Color tint, float glow, float faceAngle, string text)
        {
            FlatLightReceiver receiver = ball.GetOrAdd<FlatLightReceiver>();
            Transform head = face.Transform;
            int paperIndex = paper.Transform.SiblingIndex; // the receiver counts the pictures of the ball, of which this is the first
            moment.Event.WireCall(() => receiver.SetOriginalColor(paperIndex, tint));
            moment.Event.WireSet(() => receiver.SelfLight, glow);
            moment.Event.WireSet(() => head.LocalAngle, faceAngle);
            moment.Event.WireSet(() => snore.Text, text);
            return moment;
        }
    }

    /// <summary>Makes a part listen to a switch for as long as the part is shown.</summary>
    /// <param name="eventName">The name of a C# event of the switch's action.</param>
    /// <returns>An event that is raised whenever the part hears the other one.</returns>
    private static FrameworkEvent ListensTo(this Piece listening, Switch other, string eventName)
    {
        EventListener listener = listening.Add<EventListener>();
        listener.targetObject = other.State;
        listener.eventName = eventName;
        MonoBehaviourEvents life = listening.GetOrAdd<MonoBehaviourEvents>();
        life.onEnable.Wire(listener.StartListen);
        life.onDisable.Wire(listener.EndListen);
        return listener.eventCalled!;
    }
}
