using static Content.Pictures.Station;

namespace Content.Shops;

/// <summary>A gate by a shop's exit. Whoever carries something through it that is not paid for hears a siren.</summary>
public static class AlarmGates
{
    private const float DEEP = 26; // pixels
    private const float RINGS_FOR = 5; // seconds
    // Seconds a picture.
    private const float FLASH = 0.12f;
    private const float LOOK = 0.45f;
    private const float LOOKS_AFTER = 2; // seconds

    /// <summary>It is 270 wide and 450 high, and free to walk through.</summary>
    /// <param name="cameraX">Of the camera that hangs beside it.</param>
    public static void AddAlarmGate(this Stage room, float x, float y, float cameraX, float cameraY)
    {
        room.Stand("Alarm gate's back", x, y - DEEP).Put(GateBack, 0, DEEP);
        Piece gate = room.Stand("Alarm gate", x, y).Layers(GateFront);
        foreach (float post in new float[] { -104, 110 }) gate.Edge(post, -190, 340).Answers(Sounds.Tap.Glass);

        Piece siren = gate.Thing("Siren", 0, -400);
        siren.Put(SirenRedOff);
        ActionSpriteAnimator flashes = siren.Thing("Flashes").Glowing().AddFilm(FLASH, SirenRedOff, SirenRed1, SirenRed2);
        siren.RingsAtTouch();

        ShopliftingAlarm alarm = gate.Add<ShopliftingAlarm>();
        alarm.alarmTime = RINGS_FOR;
        alarm.alarmLight = flashes;
        alarm.CCTV = room.AddCamera(cameraX, cameraY);
        alarm.alarmSound = siren.Player(Sounds.Vehicle.Siren);
        alarm.collToDeactivate = (BoxCollider2D)siren.Clickable.clickableCollider;
        alarm.zone = Holder.AddZone<Zone>(gate.Thing("Passage"), Board.Box(0, -y / 2, 150, y)); // nothing is carried over it
        alarm.keyTag = Wares.Kind;
    }

    /// <summary>Whoever touches a red siren sees and hears it for a moment, though there is no alarm.</summary>
    internal static void RingsAtTouch(this Piece siren)
    {
        const float SECONDS = 2;
        const float BLINK = 0.4f;

        Piece lit = siren.Thing("Lit").Glowing();
        Switch ringing = siren.Switch().Flickers(lit.Put(SirenRed1), BLINK, SirenRed1, SirenRed2).Shows(lit);
        ringing.Lasts(SECONDS);
        siren.Pressed().TurnsOn(ringing).Wobbles().Sounds(Sounds.Vehicle.Siren);
    }

    private static ActionSpriteAnimator AddCamera(this Stage room, float x, float y)
    {
        Piece camera = room.Thing("Security camera", x, y);
        ActionSpriteAnimator looks =
            camera.AddFilm(LOOK, CameraMiddle, CameraLeft, CameraMiddle, CameraRight, CameraMiddle).FromTheStart();
        camera.Pressed().Sounds(Sounds.House.Camera).Does(looks.Execute);

        // So it greets whoever comes in, and has one more look round after an alarm.
        Piece film = Piece.Wrap(looks.GameObject);
        film.AfterLoad().After(LOOKS_AFTER).Does(looks.Execute);
        return looks;
    }
}
