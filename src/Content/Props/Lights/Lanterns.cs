using static Content.Pictures.LivingRoom;

namespace Content.Lights;

/// <summary>Two sleepy lanterns. The second wakes and dozes off with the first, while the heart between them is red.</summary>
public static class Lanterns
{
    private const float HEIGHT = 84; // pixels
    private const float APART = 190; // pixels
    private const float NODDING = -14; // degrees
    private const string SNORE = "z Z";

    /// <returns>Whether the first is awake.</returns>
    public static Switch AddLanterns(this Stage room, float x)
    {
        Switch first = room.AddLantern("First lantern", x - APART / 2, Color.Hex(0xffd24a));
        Switch second = room.AddLantern("Second lantern", x + APART / 2, Color.Hex(0xff9ec4));

        Piece heart = room.Thing("Heart", x, HEIGHT + 28);
        Piece grey = heart.Put(Icons.GreyHeart).Wide(40);
        Piece red = heart.Thing("Red");
        red.Put(Icons.RedHeart).Wide(44);
        Switch friends = heart.Switch(isOn: true).Hides(grey).Shows(red);
        heart.Pressed().Flips(friends).Wobbles().Sounds(Sounds.Body.Kiss);
        friends.TurnedOn.Puffs(Puff.Hearts);

        red.Overhears(first, nameof(SwitchingAction.ExecuteEnd), second).After(0.4f).TurnsOn(second);
        red.Overhears(first, nameof(SwitchingAction.RevertEnd), second).After(0.4f).TurnsOff(second);
        return first;
    }

    private static Switch AddLantern(this Stage room, string name, float x, Color colour)
    {
        Color dozing = Color.Lerp(colour, Color.Hex(0xe4dcee), 0.6f);
        Piece lantern = room.Thing(name, x, HEIGHT);
        Piece light = lantern.Light(0, 0, size: 0.55f);
        Piece ball = lantern.Thing("Ball").Lit();
        Piece paper = ball.Put(LanternPaper).Tinted(dozing);
        Piece face = ball.Layers(LanternFittings).Thing("Face").Turned(NODDING);
        TextMesh snore = lantern.Lettering(SNORE, 62, -46, size: 22);

        Switch awake = lantern.Switch();
        lantern.TouchArea(0, 0, 110, 110).Pressed().Flips(awake);
        awake.Hides(face.Put(LanternAsleep)).Shows(face.Put(LanternAwake)).Shows(light);
        Looks(awake.TurnedOn, colour, glow: 1, angle: 0, says: "").Sounds(Sounds.Voice.Baby.Giggle).Wobbles(ball);
        Looks(awake.TurnedOff, dozing, glow: 0, -NODDING, SNORE).Sounds(Sounds.Voice.Baby.Yawn).Wobbles(ball);
        return awake;

        Moment Looks(Moment moment, Color tint, float glow, float angle, string says)
        {
            FlatLightReceiver lit = ball.GetOrAdd<FlatLightReceiver>();
            Transform head = face.Transform;
            int index = paper.Transform.SiblingIndex;
            moment.Event.WireCall(() => lit.SetOriginalColor(index, tint)).WireSet(() => lit.SelfLight, glow)
                .WireSet(() => head.LocalAngle, angle).WireSet(() => snore.Text, says);
            return moment;
        }
    }

    /// <summary>A code event of another's switch, heard for as long as this piece is shown.</summary>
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
