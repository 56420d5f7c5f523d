using static Content.Pictures.Station;

namespace Content.Shops;

/// <summary>
/// A gate at the exit of a shop, with a siren on top and a security camera beside it. If somebody carries <see cref="Wares"/> through it
/// that are not paid for, the siren sounds.
/// </summary>
public static class AlarmGates
{
    private const float DEPTH = 26; // pixels from the front of the gate to its back: people walk between the two
    private const float ALARM_SECONDS = 5;
    private const float FLASH_SECONDS = 0.12f; // for each picture of the siren
    private const float LOOK_SECONDS = 0.45f; // for each picture of the camera
    private const float GREETING_DELAY = 2; // seconds from the child's arrival until the camera looks around

    /// <summary>Adds a gate with its foot at this position.</summary>
    /// <param name="cameraX">The x of the security camera.</param>
    /// <param name="cameraY">The y of the security camera.</param>
    public static void AddAlarmGate(this Stage room, float x, float y, float cameraX, float cameraY)
    {
        room.AddFurniture("Alarm gate's back", x, y - DEPTH).Put(GateBack, 0, DEPTH);
        Piece gate = room.AddFurniture("Alarm gate", x, y).Layers(GateFront);
        gate.AddTouchStrip(-104, -190, height: 340).WobblesWhenPressed(Sounds.Tap.Glass); // the left post
        gate.AddTouchStrip(110, -190, height: 340).WobblesWhenPressed(Sounds.Tap.Glass); // the right post

        // This picture of a dark siren is covered by the flashes during an alarm, and by another picture when a finger touches the siren.
        Piece siren = gate.AddGroup("Siren", 0, -400);
        siren.Put(SirenRedOff);
        ActionSpriteAnimator flashing = siren.AddGroup("Flashes").Glowing()
            .AddAnimatedPicture(FLASH_SECONDS, SirenRedOff, SirenRed1, SirenRed2);
        siren.RingsAtTouch();

        ShopliftingAlarm alarm = gate.Add<ShopliftingAlarm>();
        alarm.alarmTime = ALARM_SECONDS;
        alarm.alarmLight = flashing;
        alarm.CCTV = room.AddCamera(cameraX, cameraY);
        alarm.alarmSound = siren.AddSoundPlayer(Sounds.Vehicle.Siren);
        alarm.collToDeactivate = (BoxCollider2D)siren.Clickable.clickableCollider; // off during an alarm
        float heightUpToCeiling = y; // y counts from the top of the room
        alarm.zone = Holder.AddZone<Zone>(
            gate.AddGroup("Passage"), Board.Box(0, -heightUpToCeiling / 2, width: 150, heightUpToCeiling));
        alarm.keyTag = Wares.Kind;
    }

    /// <summary>Makes a red siren flash and sound for a moment when it is touched, without an alarm.</summary>
    internal static void RingsAtTouch(this Piece siren)
    {
        const float RINGING_SECONDS = 2;
        const float BLINK_SECONDS = 0.4f;

        Piece lit = siren.AddGroup("Lit").Glowing();
        Switch ringing = siren.AddSwitch().Animates(lit.Put(SirenRed1), BLINK_SECONDS, SirenRed1, SirenRed2).Shows(lit);
        ringing.TurnsOffAfter(RINGING_SECONDS);
        siren.Pressed().TurnsOn(ringing).Wobbles().Sounds(Sounds.Vehicle.Siren);
    }

    /// <summary>Adds a camera that looks around when the child arrives, after each alarm, and at a touch.</summary>
    /// <returns>The animator that makes the camera look around once.</returns>
    private static ActionSpriteAnimator AddCamera(this Stage room, float x, float y)
    {
        Piece camera = room.AddGroup("Security camera", x, y);
        ActionSpriteAnimator looking =
            camera.AddAnimatedPicture(LOOK_SECONDS, CameraMiddle, CameraLeft, CameraMiddle, CameraRight, CameraMiddle).FromTheStart();
        camera.Pressed().Sounds(Sounds.House.Camera).Does(looking.Execute);

        // The delay is an EventDelayer. ShopliftingAlarm finds it on the animator's own object, and starts it again at the end of an alarm.
        Piece besideAnimator = Piece.Wrap(looking.GameObject);
        besideAnimator.AfterLoad().After(GREETING_DELAY).Does(looking.Execute);
        return looking;
    }
}
