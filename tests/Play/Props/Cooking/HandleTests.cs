using Content;
using Content.Cooking;
using Content.Household;
using Framework.Extensions;

namespace Play;

/// <summary>Tests of things that hang on hooks by a handle: a hand holds them by it as well.</summary>
public class HandleTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room)
    {
        room.AddPanRail(400, 200);
        room.AddToy(Icons.Cooking, Stuff.Metal, 600, 740, height: 76).Turned(-135).Named("Little pan").HangsOnHooks().GrippedAt(-27, -13);
        room.AddToy(Buckets.Bucket, 300, 740);
        room.AddPerson(Cast.Mum, 900, 740);
    }

    [Theory, InlineData("copper-ladle"), InlineData("Little pan"), InlineData("Bucket")]
    public void What_hangs_by_its_handle_is_held_by_it_in_either_hand(string name)
    {
        CharacterBase.SocketData sockets = Person("Mum").socketData;
        foreach (Socket hand in new Socket[] { sockets.handRight!, sockets.handLeft! })
        {
            Carry(Toy(name), hand);
            Bounds thing = Toy(name).draggableCollider.Bounds;
            Assert.InRange(thing.Max.Y - hand.Transform.Y, 0, 0.25f); // the hand is near the upper end of the thing,
            Assert.InRange(MathF.Abs(thing.Center.X - hand.Transform.X), 0, 0.15f); // which hangs straight down
        }
    }
}
