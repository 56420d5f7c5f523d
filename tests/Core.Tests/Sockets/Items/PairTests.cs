using Framework.Extensions;
using static Core.Tests.Things;

namespace Core.Tests;

/// <summary>
/// Tests things that belong together on one person: two earrings, two socks, several badges, and clothes that hide hair. The
/// doll here has two sockets, which stand for ears, feet and other places.
/// </summary>
public class PairTests : SocketTest
{
    private readonly Socket _left;
    private readonly Socket _right;

    public PairTests() => (_left, _right) = Build(() =>
    {
        Draggable doll = AddToy(6, 1, Ground, name: "Doll");
        return (AddSocket(4, 4, on: doll, name: "Left"), AddSocket(8, 4, on: doll, name: "Right"));
    });

    [Theory]
    [InlineData(4)]
    [InlineData(8)]
    public void Whichever_twin_is_pulled_off_after_a_load_the_finger_has_the_original_alone(float earX)
    {
        Put(BuildEarring(), _left);
        LeaveAndComeBack();
        Assert.Equal(1, Find<Socket>("Right").Count);

        FingerDown(earX, 4).MoveTo(2, 2, frames: 10).Rest(12).Up(); // pulls off the earring or its copy
        WaitSeconds(1);

        DraggableTwins original = Find<DraggableTwins>();
        Assert.Equal("Earring", original.Name); // copies have another name
        Assert.InRange(original.Transform.X, 1, 3);
        Assert.All(FindAll<Socket>(), ear => Assert.Equal(0, ear.Count));
    }

    [Fact]
    public void Pulled_off_both_ears_at_once_it_stays_in_one_finger()
    {
        Put(BuildEarring(), _left);
        Finger leftFinger = FingerDown(4, 4);
        Finger rightFinger = FingerDown(8, 4).MoveTo(8, 2, frames: 3);
        leftFinger.MoveTo(2, 2, frames: 3).Up();

        Draggable earring = Find<DraggableTwins>().GetRequiredComponent<Draggable>();
        Assert.True(earring.IsInHand);
        AssertNear(rightFinger.WorldPoint, earring.Transform.PositionXY, 0.1f);
    }

    [Fact]
    public void Let_go_beside_an_ear_it_hangs_straight_on_the_other_one()
    {
        Put(BuildEarring(), new Vector2(4.4f, 4.3f));
        DraggableTwins twin = Assert.Single(FindAll<DraggableTwins>(), found => found.original != null);
        Assert.Equal(default, PictureOf(twin).LocalXY);
    }

    [Fact]
    public void A_twin_that_its_socket_refuses_does_not_stay()
    {
        Put(AddToyOnFloor(2, name: "Other"), _right);
        Put(BuildEarring(), _left);

        Assert.Single(FindAll<DraggableTwins>());
        Assert.Equal(["Other"], NamesIn(_right));
    }

    [Fact]
    public void Two_socks_on_one_doll_find_and_lose_each_other()
    {
        DraggablePairFinder[] socks = [AddToyWith<DraggablePairFinder>(1), AddToyWith<DraggablePairFinder>(2.5f)];
        var events = new List<string>();
        foreach (DraggablePairFinder sock in socks)
        {
            sock.triggeringSocketTags = sock.searchedSocketTags = _left.tags;
            sock.OnPairFound += _ => events.Add("found");
            sock.OnPairLost += _ => events.Add("lost");
        }

        Put(socks[0], _left);
        Assert.Empty(events);
        Put(socks[1], _right);
        Assert.Same(socks[1], socks[0].foundPair);
        Put(socks[0], new Vector2(1, 1));

        Assert.Equal(["found", "found", "lost", "lost"], events);
        Assert.Null(socks[1].foundPair);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 1)]
    [InlineData(2, 2)]
    [InlineData(-1, 3)] // without a limit
    public void A_socket_takes_only_so_many_badges_of_a_kind(int limit, int taken)
    {
        _left.maxAcceptedItems = SocketBase.UNLIMITED;
        for (int i = 0; i < 3; i++)
        {
            DraggableSocketExclusive badge = AddToyWith<DraggableSocketExclusive>();
            badge.limit = limit;
            badge.socketTags = _left.tags;
            badge.keyTags = [new KeyTag { Name = "Star" }];
            _left.TryToReceive(badge.GameObject);
        }
        Assert.Equal(taken, _left.Count);
    }

    [Theory]
    [InlineData(false, "removed received ")] // the stamp goes into the socket, and leaves it before its arrival is announced
    [InlineData(true, "")] // the stamp only works over the socket, and never goes in
    public void A_stamp_touches_a_full_socket_and_leaves_its_capacity_as_it_was(bool onlyHovers, string expectedEvents)
    {
        Put(AddToyOnFloor(2, name: "Other"), _left);
        DraggableSocketExclusive stamp = AddToyWith<DraggableSocketExclusive>();
        stamp.outOfSocket = true; // leaves a socket as soon as it has come in
        stamp.socketTags = _left.tags;
        _left.discardOldestItem = onlyHovers;
        stamp.GetComponent<DraggableSocketHandler>()!.tagData[0].hoverOnly = onlyHovers;
        string events = "";
        stamp.onReceived += (_, _) => events += "received ";
        stamp.onRemoved += (_, _) => events += "removed ";

        Put(stamp, _left);

        Assert.Equal(expectedEvents, events);
        Assert.Equal(1, _left.maxAcceptedItems);
        Assert.Equal(["Other"], NamesIn(_left));
    }

    [Fact]
    public void Hair_comes_back_only_when_hood_and_scarf_are_both_off_and_hides_again_at_once()
    {
        var hair = new GameObject("Long HAIR", _left.Transform.Parent); // the clothes hide whatever has "hair" in its name
        GameObject[] clothes = [AddToyOnFloor(1).GameObject, AddToyOnFloor(2).GameObject];
        foreach (GameObject garment in clothes)
            HidingGroupMember.Apply(garment, HidingGroupMember.SelectParent.CurrentParent, hideTypes: null, hideNames: ["hair"]);
        _left.HoldMe(clothes[0]);
        _right.HoldMe(clothes[1]);

        // One after the other is taken off.
        _left.TryToRemoveAll(drop: true);
        Assert.False(hair.IsActiveSelf);
        _right.TryToRemoveAll(drop: true);
        Assert.True(hair.IsActiveSelf);

        // One is put on again, in the frame in which the group that hid the hair before is destroyed.
        _left.HoldMe(clothes[0]);
        Tick();
        Assert.False(hair.IsActiveSelf);

        // It is switched off and on, as a bed does with hats.
        clothes[0].IsActiveSelf = false;
        Assert.True(hair.IsActiveSelf);
        clothes[0].IsActiveSelf = true;
        Assert.False(hair.IsActiveSelf);

        _left.TryToRemoveAll(drop: true);
        Tick();
        Assert.True(hair.IsActiveSelf);
        Assert.Null(hair.GetComponent<HidingGroup>());
    }

    private T AddToyWith<T>(float x = 1) where T : Component =>
        Build(() => AddToyForSockets(x, 1, on: Ground).GameObject.AddComponent<T>());

    /// <summary>Builds an earring that also shows on the other ear, as a copy.</summary>
    private DraggableTwins BuildEarring()
    {
        DraggableTwins earring = AddToyWith<DraggableTwins>();
        earring.GameObject.Name = "Earring";
        earring.cloneSockets = _left.tags;
        return earring;
    }
}
