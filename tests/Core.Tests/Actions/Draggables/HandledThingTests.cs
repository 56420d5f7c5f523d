using Framework.Actions;
using static Core.Tests.Things;

namespace Core.Tests;

/// <summary>
/// Actions that start by themselves when a finger taps a thing, or carries it over a zone or a socket. A <see cref="TriggerType"/> says
/// what starts them, and what reverts them.
/// </summary>
public class HandledThingTests : EffectTest
{
    private const float TILTED = 270; // degrees: by default, the rotation of an action turns a thing to the right by a quarter

    private static readonly Vector2 HomePoint = new(2, 2); // where the thing lies at first
    private static readonly Vector2 TargetPoint = new(6, 2); // where the thing is carried: to a hot plate, a zone or a head

    private readonly SocketTag _pan = new() { Name = "PAN" };
    private readonly SocketTag _cup = new() { Name = "CUP" };

    [Theory]
    [InlineData(TriggerType.PointerDownUp, "on off on off on off")] // on while the finger is down, for each of the three
    [InlineData(TriggerType.TapToggle, "on off")] // the second tap reverts, and a drag is no tap
    [InlineData(TriggerType.SimpleTap, "on on")]
    [InlineData(TriggerType.ZoneEnterExit, "")] // there is no zone
    public void Each_trigger_answers_two_taps_and_a_short_drag_in_its_own_way(TriggerType trigger, string expected)
    {
        AddThingWith<DraggableActionTransformRotation>(trigger, turn => RecordOnAndOff(turn.rotation));
        for (int i = 0; i < 2; i++)
        {
            Tap(HomePoint);
            WaitSeconds(1);
        }
        Drag(HomePoint, HomePoint + Vector2.UnitX);
        Assert.Equal(expected, string.Join(' ', RaisedEvents));
    }

    [Fact]
    public void A_music_box_stops_at_a_tap_also_after_a_while()
    {
        DraggableActionAudioControl box = AddThingWith<DraggableActionAudioControl>(TriggerType.TapToggle, music =>
            music.control = new() { clip = OneSecondSound, loop = true });

        Tap(HomePoint);
        WaitSeconds(3);
        Assert.True(box.control.AudioController!.IsPlaying);
        Tap(HomePoint);
        Assert.False(box.control.AudioController.IsPlaying);
    }

    [Fact]
    public void A_squeak_that_was_cut_short_does_not_end_twice_next_time()
    {
        DraggableActionAudioControl duck = AddThingWith<DraggableActionAudioControl>(TriggerType.PointerDownUp, squeak =>
            squeak.control.clip = OneSecondSound);
        RecordEvents(duck.control);

        Tap(HomePoint); // cuts the sound short
        WaitSeconds(1);
        FingerDown(HomePoint).Rest(frames: 60); // until the sound has ended
        Assert.Equal(["execute", "revert", "execute", "executed"], RaisedEvents);
    }

    [Theory]
    [InlineData("Sink", TILTED)]
    [InlineData("Sofa", 0)]
    public void A_cup_tilts_its_picture_over_the_right_zone_only(string zone, float angle)
    {
        Build(() => AddZone(TargetPoint.X, TargetPoint.Y, name: zone));
        DraggableActionTransformRotation cup = AddThingWith<DraggableActionTransformRotation>(TriggerType.ZoneEnterExit, tilt =>
            tilt.rawConditions = When.Name.Is("Sink"));
        Transform picture = cup.Transform.GetChild(0);

        Finger finger = FingerDown(HomePoint).MoveTo(TargetPoint, frames: 5).Rest();
        Assert.Equal(angle, picture.LocalAngle, tolerance: 0.01f);
        finger.MoveTo(HomePoint, frames: 5).Rest();
        Assert.Equal(0, picture.LocalAngle, tolerance: 0.01f);
    }

    // The heads are two sockets, which are zones at the same time. A fast finger gets from one to the other in one frame.
    [Theory]
    [InlineData(TriggerType.ZoneEnterExit, 1)]
    [InlineData(TriggerType.ZoneEnterExit, 12)]
    [InlineData(TriggerType.SocketEnterExit, 1)]
    [InlineData(TriggerType.SocketEnterExit, 12)]
    public void A_comb_goes_on_from_one_head_to_the_next_and_back_until_it_has_left_them_all(TriggerType trigger, int frames)
    {
        Vector2 firstHead = TargetPoint;
        Vector2 secondHead = TargetPoint + new Vector2(2, 0);
        Build(AddHotPlate); // stands for the first head
        Build(() => AddSocket(secondHead.X, secondHead.Y, _pan, size: 2));
        Transform comb = AddThingWith<DraggableActionTransformRotation>(trigger, _ => { }).Transform.GetChild(0);

        Finger finger = FingerDown(HomePoint);
        foreach (Vector2 head in new Vector2[] { firstHead, secondHead, firstHead })
        {
            finger.MoveTo(head, frames).Rest(frames: 30);
            Assert.Equal(TILTED, comb.LocalAngle, tolerance: 0.01f);
        }
        finger.MoveTo(HomePoint, frames).Rest(frames: 30);
        Assert.Equal(0, comb.LocalAngle, tolerance: 0.01f);
    }

    [Theory]
    [InlineData(TriggerType.SocketReceiveRemove, true, "on off")]
    [InlineData(TriggerType.SocketReceiveRemove, false, "")]
    [InlineData(TriggerType.SocketEnterExit, true, "on off on off")] // on while the finger holds the thing over the plate
    [InlineData(TriggerType.SocketEnterExit, false, "")]
    public void Only_sockets_with_a_fitting_tag_start_the_action(TriggerType trigger, bool tagFits, string expected)
    {
        Build(AddHotPlate);
        AddThingWith<DraggableActionTransformRotation>(trigger, turn =>
        {
            turn.triggeringSocketTags = [tagFits ? _pan : _cup];
            RecordOnAndOff(turn.rotation);
        });

        CarryAndLetFall(HomePoint, TargetPoint);
        CarryAndLetFall(TargetPoint, HomePoint);
        Assert.Equal(expected, string.Join(' ', RaisedEvents));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_hot_plate_reddens_whatever_lies_on_it(bool tagFits)
    {
        Build(() =>
        {
            SocketActionTransmiter plate = AddHotPlate().GameObject.AddComponent<SocketActionTransmiter>();
            ActionSpriteTint glow = plate.GameObject.AddComponent<ActionSpriteTint>();
            glow.tint.executeValue = Color.Red;
            plate.tags = [tagFits ? _pan : _cup];
            plate.OnSocketReceived.Wire(glow.Execute);
            plate.OnSocketRemoved.Wire(glow.Revert);
        });
        SpriteRenderer pan = Build(() => AddPan().Transform.GetChild(0).GameObject.AddComponent<SpriteRenderer>());
        CarryAndLetFall(HomePoint, TargetPoint);
        Assert.Equal(tagFits ? Color.Red : Color.White, pan.Color);

        CarryAndLetFall(TargetPoint, HomePoint);
        Assert.Equal(Color.White, pan.Color);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_zone_aims_only_its_first_action_at_things_with_its_tags(bool tagFits)
    {
        ActionMath first = BuildProp<ActionMath>();
        ActionMath second = BuildProp<ActionMath>();
        Build(() =>
        {
            ZoneActionTransmiter zone = AddZone(TargetPoint.X, TargetPoint.Y).GameObject.AddComponent<ZoneActionTransmiter>();
            zone.tags = [tagFits ? _pan : _cup];
            zone.OnZoneEnter.Wire(first.Execute, second.Execute);
            zone.OnZoneExit.Wire(first.Revert);
        });
        Draggable pan = Build(AddPan);

        Finger finger = FingerDown(HomePoint).MoveTo(TargetPoint, frames: 5).Rest();
        Assert.Equal(tagFits, first.isOn);
        Assert.Equal(tagFits, second.isOn);

        // Other actions keep their own target, which is the object that they are on.
        Assert.Equal(tagFits ? pan.Transform : first.Transform, first.target);
        Assert.Equal(second.Transform, second.target);

        finger.MoveTo(HomePoint, frames: 5).Rest();
        Assert.False(first.isOn);
    }

    // Adds a toy that fits into sockets for pans. It lies on a large rug, on which it stays wherever it is let go.
    private Draggable AddPan() =>
        AddToyForSockets(HomePoint.X, HomePoint.Y, _pan, on: AddRug(4, 2, width: 10, height: 4)).GetRequiredComponent<Draggable>();

    private Socket AddHotPlate() => AddSocket(TargetPoint.X, TargetPoint.Y, _pan, size: 2);

    // Adds a pan with an action that starts by itself.
    private T AddThingWith<T>(TriggerType trigger, Action<T> setUp) where T : DraggableActionBase => Build(() =>
    {
        T action = AddPan().GameObject.AddComponent<T>();
        action.triggerType = trigger;
        setUp(action);
        return action;
    });

    // Writes down "on" for each execute, and "off" for each revert.
    private void RecordOnAndOff(ActionModule module)
    {
        module.OnExecuteStart += () => RaisedEvents.Add("on");
        module.OnRevertStart += () => RaisedEvents.Add("off");
    }

    private void CarryAndLetFall(Vector2 from, Vector2 to)
    {
        Drag(from, to);
        WaitSeconds(1);
    }
}
