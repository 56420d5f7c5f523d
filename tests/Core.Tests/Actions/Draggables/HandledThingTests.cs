using Framework.Actions;
using static Core.Tests.Things;

namespace Core.Tests;

/// <summary>Actions that are set off by what a finger does with a thing.</summary>
public class HandledThingTests : EffectTest
{
    private static readonly Vector2 Home = new(2, 2);
    private static readonly Vector2 Plate = new(6, 2);

    private readonly SocketTag _pan = new() { Name = "PAN" };
    private readonly SocketTag _cup = new() { Name = "CUP" };

    [Theory]
    [InlineData(TriggerType.PointerDownUp, "on off on off on off")]
    [InlineData(TriggerType.TapToggle, "on off")]
    [InlineData(TriggerType.SimpleTap, "on on")]
    [InlineData(TriggerType.ZoneEnterExit, "")]
    public void Two_taps_and_a_short_drag(TriggerType trigger, string expected)
    {
        Thing<DraggableActionTransformRotation>(trigger, it => Hear(it.rotation));
        for (int i = 0; i < 2; i++)
        {
            Tap(Home);
            Pass(1);
        }
        Drag(Home, Home + Vector2.UnitX);
        Assert.Equal(expected, string.Join(' ', RaisedEvents));
    }

    [Fact]
    public void A_music_box_stops_at_a_tap_also_after_a_while()
    {
        DraggableActionAudioControl box = Thing<DraggableActionAudioControl>(TriggerType.TapToggle, it =>
            it.control = new() { clip = OneSecondSound, loop = true });
        Tap(Home);
        Pass(3);
        Assert.True(box.control.AudioController!.IsPlaying);
        Tap(Home);
        Assert.False(box.control.AudioController.IsPlaying);
    }

    [Fact]
    public void A_squeak_that_was_cut_short_does_not_end_twice_next_time()
    {
        var duck = Thing<DraggableActionAudioControl>(TriggerType.PointerDownUp, it => it.control.clip = OneSecondSound);
        RecordEvents(duck.control);
        Tap(Home);
        Pass(1);
        FingerDown(Home).Rest(frames: 60);
        Assert.Equal(["execute", "revert", "execute", "executed"], RaisedEvents);
    }

    [Theory]
    [InlineData("Sink", 270)]
    [InlineData("Sofa", 0)]
    public void A_cup_tilts_its_picture_over_the_right_zone_only(string zone, float angle)
    {
        Build(() => AddZone(Plate.X, Plate.Y, name: zone));
        DraggableActionTransformRotation cup = Thing<DraggableActionTransformRotation>(TriggerType.ZoneEnterExit, it =>
            it.rawConditions = When.Name.Is("Sink"));
        Finger finger = FingerDown(Home).MoveTo(Plate, frames: 5).Rest();
        Assert.Equal(angle, cup.Transform.GetChild(0).LocalAngle, tolerance: 0.01f);
        finger.MoveTo(Home, frames: 5).Rest();
        Assert.Equal(0, cup.Transform.GetChild(0).LocalAngle, tolerance: 0.01f);
    }

    [Theory]
    [InlineData(TriggerType.ZoneEnterExit, 1)]
    [InlineData(TriggerType.ZoneEnterExit, 12)]
    [InlineData(TriggerType.SocketEnterExit, 1)]
    [InlineData(TriggerType.SocketEnterExit, 12)]
    public void A_comb_goes_on_from_one_head_to_the_next_and_back_until_it_has_left_them_all(TriggerType trigger, int frames)
    {
        Vector2 next = Plate + new Vector2(2, 0);
        Build(HotPlate);
        Build(() => AddSocket(next.X, next.Y, _pan, size: 2));
        Transform comb = Thing<DraggableActionTransformRotation>(trigger, _ => { }).Transform.GetChild(0);
        Finger finger = FingerDown(Home);
        foreach (Vector2 head in new Vector2[] { Plate, next, Plate })
        {
            finger.MoveTo(head, frames).Rest(30);
            Assert.Equal(270, comb.LocalAngle, tolerance: 0.01f);
        }
        finger.MoveTo(Home, frames).Rest(30);
        Assert.Equal(0, comb.LocalAngle, tolerance: 0.01f);
    }

    [Theory]
    [InlineData(TriggerType.SocketReceiveRemove, true, "on off")]
    [InlineData(TriggerType.SocketReceiveRemove, false, "")]
    [InlineData(TriggerType.SocketEnterExit, true, "on off on off")]
    [InlineData(TriggerType.SocketEnterExit, false, "")]
    public void Sockets_count_by_their_tags(TriggerType trigger, bool tagFits, string expected)
    {
        Build(HotPlate);
        Thing<DraggableActionTransformRotation>(trigger, it =>
        {
            it.triggeringSocketTags = [tagFits ? _pan : _cup];
            Hear(it.rotation);
        });
        Carry(Home, Plate);
        Carry(Plate, Home);
        Assert.Equal(expected, string.Join(' ', RaisedEvents));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_hot_plate_reddens_whatever_lies_on_it(bool tagFits)
    {
        Build(() =>
        {
            SocketActionTransmiter plate = HotPlate().GameObject.AddComponent<SocketActionTransmiter>();
            ActionSpriteTint glow = plate.GameObject.AddComponent<ActionSpriteTint>();
            glow.tint.executeValue = Color.Red;
            plate.tags = [tagFits ? _pan : _cup];
            plate.OnSocketReceived.Wire(glow.Execute);
            plate.OnSocketRemoved.Wire(glow.Revert);
        });
        SpriteRenderer pan = Build(() => Pan().Transform.GetChild(0).GameObject.AddComponent<SpriteRenderer>());
        Carry(Home, Plate);
        Assert.Equal(tagFits ? Color.Red : Color.White, pan.Color);
        Carry(Plate, Home);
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
            ZoneActionTransmiter zone = AddZone(Plate.X, Plate.Y).GameObject.AddComponent<ZoneActionTransmiter>();
            zone.tags = [tagFits ? _pan : _cup];
            zone.OnZoneEnter.Wire(first.Execute, second.Execute);
            zone.OnZoneExit.Wire(first.Revert);
        });
        Draggable pan = Build(Pan);
        Finger finger = FingerDown(Home).MoveTo(Plate, frames: 5).Rest();
        Assert.Equal((tagFits, tagFits), (first.isOn, second.isOn));
        Assert.Equal((tagFits ? pan.Transform : first.Transform, second.Transform), (first.target, second.target));
        finger.MoveTo(Home, frames: 5).Rest();
        Assert.False(first.isOn);
    }

    private Draggable Pan() =>
        AddToyForSockets(Home.X, Home.Y, _pan, on: AddRug(4, 2, width: 10, height: 4)).GetRequiredComponent<Draggable>();

    private Socket HotPlate() => AddSocket(Plate.X, Plate.Y, _pan, size: 2);

    private T Thing<T>(TriggerType trigger, Action<T> setUp) where T : DraggableActionBase => Build(() =>
    {
        T action = Pan().GameObject.AddComponent<T>();
        action.triggerType = trigger;
        setUp(action);
        return action;
    });

    private void Hear(ActionModule module)
    {
        module.OnExecuteStart += () => RaisedEvents.Add("on");
        module.OnRevertStart += () => RaisedEvents.Add("off");
    }

    private void Carry(Vector2 from, Vector2 to)
    {
        Drag(from, to);
        Pass(1);
    }
}
