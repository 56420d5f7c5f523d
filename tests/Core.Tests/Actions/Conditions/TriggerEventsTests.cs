/*
 * Checks what a mat tells about visitors who are moved on and off it. xUnit makes a new instance
 * of the class for each test, so the constructor gives each one its own mat and an empty _visits.
 * A test adds modules, hooks them up with RecordVisits, and moves visitors with Move, which also
 * gives the mat time to look. _visits then holds the calls in their order. The toy test writes to
 * a diary component instead, because its record must outlast leaving the room.
 */
using Framework.Actions;
using Framework.Extensions;

namespace Core.Tests;

/// <summary>
/// <see cref="TriggerEvents"/> notices who comes to a spot and who leaves it. Here the spot is a mat. Each of its modules is for one kind
/// of visitors.
/// </summary>
public class TriggerEventsTests : FrameworkTest
{
    private static readonly Vector2 OnMat = new(5, 3);
    /// <summary>
    /// Far enough not to touch: with boxes one unit wide, a visitor here covers x from 1.5 to 2.5,
    /// and the mat 4.5 to 5.5.
    /// </summary>
    private static readonly Vector2 Away = new(2, 3);

    private readonly List<string> _visits = []; // such as "+Ann" when she comes, and "-Ann" when she leaves
    private readonly TriggerEvents _mat;

    public TriggerEventsTests()
    {
        _mat = Build(() =>
        {
            GameObject mat = Things.AddObject("Mat", OnMat.X, OnMat.Y);
            Things.AddTriggerBox(mat, width: 1, height: 1);
            return mat.AddComponent<TriggerEvents>();
        });
        _mat.triggerType = TriggerEvents.TriggerType.Raycast2D;
        _mat.raycastMask = LayerMask.Everything;
    }

    [Theory]
    [InlineData(TriggerEvents.RaycastType.Circle)]
    [InlineData(TriggerEvents.RaycastType.Rectangle)]
    public void Each_visitor_comes_and_goes_once_and_the_mat_itself_never(TriggerEvents.RaycastType shape)
    {
        _mat.raycastType = shape;
        RecordVisits(_mat.AddVisitors());
        GameObject ann = AddVisitor("Ann");
        GameObject bob = AddVisitor("Bob");

        Move(ann, OnMat);
        Move(bob, OnMat);
        Move(ann, Away);
        Move(bob, Away);

        // Both were on the mat together for a while. The whole list is compared, so a second
        // "+Ann" or a "+Mat" would fail the test.
        Assert.Equal(["+Ann", "+Bob", "-Ann", "-Bob"], _visits);
    }

    /// <summary>
    /// The first and the third module record. With contacts, the second one's failure keeps Ann
    /// from the third. With raycasts both record her coming, but only one "-Ann" follows.
    /// </summary>
    [Theory]
    [InlineData(TriggerEvents.TriggerType.Collider2D, "+Ann -Ann")]
    [InlineData(TriggerEvents.TriggerType.Raycast2D, "+Ann +Ann -Ann")]
    public void A_module_that_fails_stops_those_after_it_for_contacts_only(TriggerEvents.TriggerType type, string expected)
    {
        _mat.triggerType = type;
        RecordVisits(_mat.AddVisitors());
        _mat.AddVisitors(When.Name.Is("Bob")); // this condition fails for Ann
        RecordVisits(_mat.AddVisitors());
        GameObject ann = AddVisitor("Ann");

        Move(ann, OnMat);
        Move(ann, Away);

        Assert.Equal(expected, string.Join(' ', _visits));
    }

    [Fact]
    public void Who_came_in_still_leaves_when_the_module_is_off_and_who_is_destroyed_leaves_in_silence()
    {
        RecordVisits(_mat.AddVisitors());
        GameObject ann = AddVisitor("Ann");
        GameObject bob = AddVisitor("Bob");

        Move(ann, OnMat);
        Move(bob, OnMat);

        _mat.ToggleModule(0); // off
        Object.Destroy(bob);
        Move(ann, Away);
        Move(ann, OnMat);
        // Ann is back on the mat before the module is on again. The wait after Clear gives the mat
        // another look, and one more "+Ann" is expected in all.
        _mat.ActivateModule(0, active: true);
        _mat.Clear();
        WaitSeconds(0.2f);

        Assert.Equal(["+Ann", "+Bob", "-Ann", "+Ann"], _visits);
    }

    [Fact]
    public void A_toy_carried_over_the_mat_opens_the_door_also_after_leaving()
    {
        Build(() => Things.AddRug(3, 3, width: 10));
        Build(() => Things.AddToy(Away.X, Away.Y));
        DataHolderString diary = _mat.GameObject.AddComponent<DataHolderString>();
        TriggerEvents.Module toys = _mat.AddVisitors(When.IsDraggable.Yes);
        toys.enterEvents.WritesIn(diary, "open");
        toys.exitSendTarget.WritesIn(diary, "shut");
        // From here on, things are looked up with Find, since the variables above refer to objects
        // made before leaving.
        LeaveAndComeBack();

        Drag(Find<Draggable>().Transform.PositionXY, OnMat);
        WaitSeconds(1);
        Assert.Equal("open", Find<DataHolderString>().Read());
        Drag(Find<Draggable>().Transform.PositionXY, Away);
        WaitSeconds(1);
        Assert.Equal("open shut", Find<DataHolderString>().Read());
    }

    private void RecordVisits(TriggerEvents.Module module)
    {
        module.onEnter += visitor => _visits.Add("+" + visitor.Name);
        module.onExit += visitor => _visits.Add("-" + visitor.Name);
    }

    private GameObject AddVisitor(string name) => Build(() =>
    {
        GameObject visitor = Things.AddObject(name, Away.X, Away.Y);
        // A kinematic body isn't pulled down by gravity, so the visitor stays where Move puts it.
        visitor.AddComponent<Rigidbody2D>().BodyType = BodyType2D.Kinematic;
        Things.AddTriggerBox(visitor, width: 1, height: 1);
        return visitor;
    });

    private void Move(GameObject visitor, Vector2 to)
    {
        visitor.Transform.PositionXY = to;
        WaitSeconds(0.2f); // the mat looks ten times a second who is there
    }
}
