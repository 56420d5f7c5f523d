using static Content.Pictures.LivingRoom;

namespace Content.Lights;

/// <summary>
/// Two paper lanterns with faces, which hang side by side. A touch wakes one, and it shines, or sends it to sleep. Between them hangs a
/// heart. While it is red, the two are friends: the second lantern does whatever the first does. A touch on the heart makes it grey or red.
/// </summary>
public static class Lanterns
{
    private const float LANTERN_Y = 84; // pixels
    private const float HEART_Y = LANTERN_Y + 28; // pixels
    private const float SPACING = 190; // pixels between the middles of the lanterns
    private const float SECONDS_TO_FOLLOW = 0.4f; // until the second lantern does what the first did
    private const float NODDING_ANGLE = -14; // degrees, of the face of a sleeping lantern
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

        red.Overhears(first, nameof(SwitchingAction.ExecuteEnd), second).After(SECONDS_TO_FOLLOW).TurnsOn(second);
        red.Overhears(first, nameof(SwitchingAction.RevertEnd), second).After(SECONDS_TO_FOLLOW).TurnsOff(second);
        return first;
    }

    /// <returns>A switch that is on while the lantern is awake.</returns>
    private static Switch AddLantern(this Stage room, string name, float x, Color colour)
    {
        Color sleepingColour = Color.Lerp(colour, Color.Hex(0xe4dcee), 0.6f);
        Piece lantern = room.AddGroup(name, x, LANTERN_Y);
        Piece light = lantern.AddLight(0, 0, size: 0.55f);
        Piece ball = lantern.AddGroup("Ball").LitByLamps();
        Piece paper = ball.Put(LanternPaper).Tinted(sleepingColour);
        Piece face = ball.Layers(LanternFittings).AddGroup("Face").Turned(NODDING_ANGLE);
        TextMesh snore = lantern.AddLettering(SNORE, 62, -46, size: 22);

        Switch awake = lantern.AddSwitch();
        lantern.TouchArea(0, 0, width: 110, height: 110).Pressed().Flips(awake);
        awake.Hides(face.Put(LanternAsleep)).Shows(face.Put(LanternAwake)).Shows(light);
        ChangeLook(awake.TurnedOn, colour, glow: 1, faceAngle: 0, text: "").Sounds(Sounds.Voice.Baby.Giggle).Wobbles(ball);
        ChangeLook(awake.TurnedOff, sleepingColour, glow: 0, -NODDING_ANGLE, SNORE).Sounds(Sounds.Voice.Baby.Yawn).Wobbles(ball);
        return awake;

        // The angle is counter-clockwise, as that of every transform, while that of a piece is clockwise.
        Moment ChangeLook(Moment moment, Color tint, float glow, float faceAngle, string text)
        {
            FlatLightReceiver receiver = ball.GetOrAdd<FlatLightReceiver>();
            Transform head = face.Transform;
            int paperIndex = paper.Transform.SiblingIndex;
            moment.Event.WireCall(() => receiver.SetOriginalColor(paperIndex, tint)).WireSet(() => receiver.SelfLight, glow)
                .WireSet(() => head.LocalAngle, faceAngle).WireSet(() => snore.Text, text);
            return moment;
        }
    }

    /// <summary>Hears what another switch does, but only while this piece is shown.</summary>
    /// <param name="codeEvent">The name of an event of the other switch's action.</param>
    /// <param name="hearer">The switch whose owner reacts.</param>
    private static Moment Overhears(this Piece ear, Switch other, string codeEvent, Switch hearer)
    {
        EventListener listener = ear.Add<EventListener>();
        listener.targetObject = other.State;
        listener.eventName = codeEvent;
        MonoBehaviourEvents life = ear.GetOrAdd<MonoBehaviourEvents>();
        life.onEnable.Wire(listener.StartListen);
        life.onDisable.Wire(listener.EndListen);
        return hearer.Owner.When(listener.eventCalled!);
    }
}
