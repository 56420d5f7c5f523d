using Content;
using Content.Household;

namespace Play;

public class IronStoveTests() : PropTest(FurnishRoom)
{
    private static readonly Vector2 _mouth = new(0, 0.9f);

    private static Vector2 Mouth => Part<Transform>("Iron stove").PositionXY + _mouth;

    private static void FurnishRoom(Stage room)
    {
        room.AddIronStove(640, 606, leverX: 160, leverY: -300);
        room.AddToy(Icons.TeddyBear, Stuff.Plush, 300, 720, height: 70).Draggable.respawnInterval = 3;
    }

    [Fact]
    public void What_is_thrown_in_shrivels_turns_black_and_grows_back_as_it_was()
    {
        SpriteRenderer fur = PictureOf("teddy-bear").GetComponentBelow<SpriteRenderer>()!;
        Color before = fur.GetUnlitColor();
        Hold(Toy("teddy-bear"), Mouth).Up();
        Assert.True(IsShown("stove-hatch-open")); // by itself
        WaitUntil(() => fur.GetUnlitColor().R < 0.1f, maxSeconds: 1);
        Assert.True(Toy("teddy-bear").Transform.LocalScale.X < 0.5f);

        WaitUntil(() => Toy("teddy-bear").IsRespawning, maxSeconds: 1);
        WaitUntil(() => !Toy("teddy-bear").IsRespawning, maxSeconds: 5);
        WaitSeconds(1);
        Assert.Equal((before, 1f), (fur.GetUnlitColor(), Toy("teddy-bear").Transform.LocalScale.X));
        Assert.False(IsShown("stove-hatch-open"));
    }

    [Fact]
    public void What_is_pulled_out_again_in_time_stays_in_the_hand()
    {
        Hold(Toy("teddy-bear"), Mouth).Up();
        WaitSeconds(0.3f);
        Assert.True(Toy("teddy-bear").Transform.LocalScale.X < 1); // it has caught fire
        Finger finger = Hold(Toy("teddy-bear"), Here.Place.Point(300, 600));
        WaitSeconds(1);
        Assert.True(Toy("teddy-bear").IsInHand);
        finger.Up();
    }

    [Fact]
    public void Its_lever_is_remembered_by_the_device_even_in_a_new_world()
    {
        Assert.True(IsShown("Lever/lever-up"));
        Tap("Lever/lever-up");
        Assert.True(IsShown("Lever/lever-down"));

        PlaceDefinition here = Here;
        Rooms.ResetAllRooms();
        Rooms.SaveUnloadAndGoToMainMenu();
        Enter(here);
        WaitSeconds(0.2f);
        Assert.True(IsShown("Lever/lever-down"));
        Assert.True(IsShown("Fire/Embers"));
    }
}
