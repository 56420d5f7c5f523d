using Content;

namespace Play;

public class LettingGoTests : PlaceTest
{
    [Theory, MemberData(nameof(EveryPlace))]
    public void Wherever_a_thing_is_let_go_it_can_be_picked_up_again(string place)
    {
        Enter(place);
        All<Draggable>().ForEach(thing => Object.DestroyNow(thing.OrNone()?.GameObject)); // what can be moved away hides nothing
        for (float x = 40; x < Here.Place.Width; x += 130)
        {
            if (!Rooms.CurrentRoom!.Shows(Here.Place.Point(x, 350))) continue; // round a corner
            Draggable gem = Authoring.Build(NewGem);
            Tick();
            Carry(gem, x, 350);

            // Bags, bins, basins and hungry mouths have their own ways.
            if (gem == null || gem.Transform.LocalScale.X < 1) continue;
            if (gem.Transform.Parent is { } holder && holder.GetComponent<PlacementCollider>() is null) continue;
            PassUntil(() => gem.draggableRigidbody2D.BodyType == BodyType2D.Kinematic); // a trampoline throws it about
            Assert.True(Reach.SpotOn(gem) is not null, $"Let go at {x}, it lies hidden: {Reach.NameOf(gem)}.");
            Object.DestroyNow(gem.GameObject);
        }
    }

    private static Draggable NewGem()
    {
        Toy gem = Content.Toy.Loose(Icons.GemStone, Stuff.Glass, high: 36);
        gem.Transform.SetParent(Part<Transform>("Ground/Floor"));
        gem.Transform.PositionXY = Here.Place.Point(200, 750);
        return gem.Draggable;
    }
}
