using static Core.Tests.Things;
using static Framework.Core.Sockets.ReceiveData;
using Effect = Framework.Core.Sockets.SocketHandlerReceiveEffectModule.Type;

namespace Core.Tests;

/// <summary>Tests where an item comes to sit in a socket, and how it gets there.</summary>
public class SnapTests : SocketTest
{
    // The toy is a square of 1 unit with a foot that is 0.1 high, and the socket a square of 2 units. All positions are those of the toy's
    // middle, from the middle of the socket. The toy begins at (3, −3).
    [Theory]
    [InlineData(SnapAxisMode.None, 0, 3, -3)] // stays where it is
    [InlineData(SnapAxisMode.PivotToSocket, 0, 0, 0)] // its middle in the middle of the socket
    [InlineData(SnapAxisMode.BaseToSocket, 0, 0.025f, 0.5f)] // its foot in the middle of the socket
    [InlineData(SnapAxisMode.AlignToSocket, 0, 0.5f, 0.5f)]
    [InlineData(SnapAxisMode.AlignToSocket, 1, -0.5f, -0.5f)]
    [InlineData(SnapAxisMode.AlignToCollider, 0, 0.5f, 0.5f)]
    [InlineData(SnapAxisMode.AlignToCollider, 0.75f, -0.25f, -0.25f)]
    [InlineData(SnapAxisMode.InsideCollider, 0, 0.5f, -0.5f)] // in the corner that is nearest to where it comes from
    [InlineData(SnapAxisMode.BaseInsideCollider, 0, 1.025f, -0.5f)] // only its foot is inside
    public void Each_mode_has_its_place(SnapAxisMode mode, float percent, float endX, float endY)
    {
        Socket socket = Build(() => AddSocket(4, 4, size: 2));
        socket.receiveData.snapAxisX = mode;
        socket.receiveData.snapAxisY = mode;
        socket.receiveData.percentX = percent;
        socket.receiveData.percentY = percent;
        DraggableSocketHandler toy = AddToyOnFloor(x: 7);

        socket.HoldMe(toy.GameObject);

        AssertNear(new Vector2(endX, endY), toy.Transform.LocalXY, within: 0.011f);
    }

    [Fact]
    public void What_is_larger_than_its_box_lies_in_the_middle()
    {
        Socket box = Build(() => AddSocket(4, 1));
        box.receiveData.snapAxisX = SnapAxisMode.InsideCollider;
        DraggableSocketHandler cat = Build(() => AddToyForSockets(7, 1, on: Ground, size: 2));

        Put(cat, new Vector2(4.2f, 1.2f));

        Assert.Same(box, cat.CurrentSocket);
        Assert.Equal(0, cat.Transform.LocalX, tolerance: 0.011f);
    }

    [Theory]
    [InlineData(SnapAxisMode.InsideCollider, 1.5f, 0.5f)]
    [InlineData(SnapAxisMode.InsideCollider, -1.5f, -0.5f)]
    [InlineData(SnapAxisMode.InsideCollider, 0.9f, 0.9f)]
    [InlineData(SnapAxisMode.BaseInsideCollider, 1.5f, 1.025f)]
    public void In_a_round_socket_an_item_stays_on_its_side(SnapAxisMode mode, float dropX, float endX)
    {
        Socket bowl = Build(() => AddSocket(4, 1));

        // The socket's zone is a square as always, but a circle in it receives the items.
        CircleCollider2D round = bowl.GameObject.AddComponent<CircleCollider2D>();
        round.Radius = 1;
        round.IsTrigger = true;
        bowl.colliders = [round];
        bowl.receiveData.snapAxisX = mode;
        DraggableSocketHandler toy = AddToyOnFloor(x: 4 + dropX);

        bowl.HoldMe(toy.GameObject);

        Assert.Equal(endX, toy.Transform.LocalX, tolerance: 0.011f);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(0.3f)]
    public void Effects_last_while_the_item_is_held(float snapDuration)
    {
        Socket hook = Build(() => AddSocket(4, 4));
        hook.receiveData.snapDuration = snapDuration;
        DraggableSocketHandler toy = AddToyOnFloor();
        toy.tagData[0].With(Effect.Offset, 0, 0.2f).With(Effect.Rotation, 30).With(Effect.Scale, 0.5f, 0.5f);
        toy.tagData[0].With(Effect.ColliderSize, 2, 2);
        var touchArea = (BoxCollider2D)toy.draggable.draggableCollider;

        FingerDown(1, 1).MoveTo(2, 2).MoveTo(4, 4).Rest(1).Up(); // so quick that the toy is still turning upright in the hand
        WaitSeconds(1);

        AssertNear(new Vector2(4, 4.2f), toy.Transform.PositionXY);
        AssertNear(new Vector3(0.5f, 0.5f, 1), toy.Transform.LocalScale);
        Assert.Equal(30, toy.Transform.Angle, tolerance: 0.01f);
        Assert.Equal(new Vector2(2, 2), touchArea.Size);

        Put(toy, new Vector2(7, 3));

        AssertNear(Vector3.One, toy.Transform.LocalScale);
        Assert.Equal(0, Maths.DeltaAngle(0, toy.Transform.Angle), tolerance: 0.01f);
        Assert.Equal(Vector2.One, touchArea.Size);
    }

    [Theory, InlineData(0), InlineData(0.3f)]
    public void Whatever_is_put_into_a_small_holder_has_its_size(float snapDuration)
    {
        Socket seat = Build(() => AddSocket(4, 4));
        seat.Transform.LocalScale = new Vector3(0.8f);
        seat.receiveData.snapDuration = snapDuration;
        DraggableSocketHandler toy = AddToyOnFloor();
        Assert.True(seat.TryToReceive(toy));
        WaitSeconds(1);
        AssertNear(new Vector3(0.8f), toy.Transform.WorldScale);
    }

    [Fact]
    public void Who_is_put_onto_a_seat_that_swings_sits_straight_once_it_rests()
    {
        Socket seat = Build(() => AddSocket(4, 4));
        seat.Transform.Angle = 20; // while it swings
        seat.receiveData.snapDuration = 0.3f;
        DraggableSocketHandler rider = AddToyOnFloor();

        Put(rider, on: seat);
        Assert.True(rider.InSocket);

        seat.Transform.Angle = 0; // at rest
        Assert.Equal(0, Maths.DeltaAngle(0, rider.Transform.Angle), tolerance: 0.01f);
    }

    [Fact]
    public void Two_items_on_their_way_in_are_each_announced_once()
    {
        Socket bowl = Build(() => AddSocket(4, 4, capacity: 2));
        DraggableSocketHandler first = AddToyOnFloor(1);
        DraggableSocketHandler second = AddToyOnFloor(3);
        List<SocketHandlerBase> received = [];
        bowl.onReceivedHandlerBase += (_, item) => received.Add(item);

        bowl.TryToReceive(first);
        bowl.TryToReceive(second);
        WaitSeconds(1);

        Assert.Equal([first, second], received);
    }

    [Fact]
    public void A_save_ends_a_snap_with_one_arrival()
    {
        Socket hook = Build(() => AddSocket(4, 4));
        hook.receiveData.snapDuration = 5;
        hook.receiveData.snapRotation = true;
        DraggableSocketHandler toy = AddToyOnFloor();
        toy.tagData[0].With(Effect.Scale, 2, 2).With(Effect.Rotation, 40);
        int arrivals = 0;
        hook.onReceivedHandlerBase += (_, _) => arrivals++;
        hook.TryToReceive(toy);
        Tick(3);

        Game.Pause(); // saves

        AssertNear(new Vector2(4, 4), toy.Transform.PositionXY);
        AssertNear(new Vector3(2, 2, 1), toy.Transform.LocalScale);
        Assert.Equal(0, Maths.DeltaAngle(0, toy.Transform.Angle), tolerance: 0.01f);
        Game.Resume();
        WaitSeconds(6);
        Assert.Equal(1, arrivals);
    }

    [Fact]
    public void A_save_finds_upright_what_has_just_been_taken_out()
    {
        Socket hook = Build(() => AddSocket(4, 4));
        DraggableSocketHandler toy = AddToyOnFloor();
        toy.tagData[0].With(Effect.Rotation, 40);
        hook.HoldMe(toy.GameObject);

        FingerDown(4, 4).MoveTo(5, 5);
        Game.Pause(); // saves

        Assert.False(toy.InSocket);
        Assert.Equal(0, Maths.DeltaAngle(0, toy.Transform.Angle), tolerance: 0.01f);
    }

    [Theory]
    [InlineData("moves on")]
    [InlineData("lets go when the socket is off")]
    [InlineData("pauses")]
    public void The_picture_slips_onto_the_socket_and_comes_home_when_the_child(string action)
    {
        Socket hook = Build(() => AddSocket(4, 4));
        DraggableSocketHandler toy = AddToyOnFloor();
        Transform picture = PictureOf(toy);
        int settled = 0;
        toy.onSnappedToSocket += _ => settled++;

        Finger finger = HoldAt(toy, new Vector2(4.7f, 4)).Rest(10);

        AssertNear(new Vector2(4, 4), picture.PositionXY);
        Assert.Equal(4.7f, toy.Transform.X, tolerance: 0.02f); // the toy itself stays at the finger
        Assert.Equal(1, settled);

        switch (action)
        {
            case "moves on": finger.MoveTo(7, 4).Rest(10); break;
            case "lets go when the socket is off":
                hook.IsEnabled = false;
                finger.Up();
                WaitSeconds(0.3f);
                break;
            case "pauses": Game.Pause(); break;
            default: throw new ArgumentOutOfRangeException(nameof(action));
        }

        AssertNear(Vector3.Zero, picture.LocalPosition);
    }
}
