using Content;
using Framework.Custom;

namespace Bench;

/// <summary>The harbour at the first visit, with a hundred things thrown into its sea, which float there.</summary>
public class SeaBench : PlaceBench
{
    private const int THINGS = 100;

    [GlobalSetup]
    public void ThrowIn()
    {
        StartWholeGame();
        Room room = Enter(Harbour.Definition);
        Talloway15ObjectFloatingOnCollider sea = room.SaveScene.GetComponents<Talloway15ObjectFloatingOnCollider>()[0];
        Authoring.Build(() =>
        {
            var things = new GameObject("Things");
            Scenes.Move(things, room.SaveScene);
            for (var i = 0; i < THINGS; i++)
            {
                Content.Toy thing = Content.Toy.FromPicture(Icons.Drum, Stuff.Wood, height: 40 + i);
                thing.Transform.SetParent(things.Transform);
                thing.Transform.PositionXY = Board.Point(1900 + 30 * i, 500);
                thing.Draggable.draggableRigidbody2D.BodyType = BodyType2D.Dynamic;
            }
            return things;
        });
        Settle();
        if (sea.draggablesTween.Count < THINGS) throw new InvalidOperationException("Some have missed the water.");
    }

    [Benchmark]
    public void TickAtRest() => Game.Tick();
}
