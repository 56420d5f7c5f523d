using Content;
using Framework.Custom;

namespace Bench;

/// <summary>Measures a tick of the harbour while a hundred things float in its sea.</summary>
public class SeaBench : PlaceBench
{
    private const int THINGS = 100;
    private const float FIRST_X = 1900; // pixels, as the next three: above the sea, so that the things fall in
    private const float SPACING = 30;
    private const float Y = 500;
    private const float SMALLEST_HEIGHT = 40;

    [GlobalSetup]
    public void DropThingsIntoSea()
    {
        StartWholeGame();
        Room room = Enter(Harbour.Definition);
        Talloway15ObjectFloatingOnCollider sea = room.SaveScene.GetComponents<Talloway15ObjectFloatingOnCollider>()[0];
        Authoring.Build(() =>
        {
            Transform things = NewGroup("Things", room);
            for (var i = 0; i < THINGS; i++)
            {
                Content.Toy thing = Content.Toy.FromPicture(Icons.Drum, Stuff.Wood, height: SMALLEST_HEIGHT + i);
                thing.Transform.SetParent(things);
                thing.Transform.PositionXY = Board.Point(FIRST_X + SPACING * i, Y);
                thing.Draggable.draggableRigidbody2D.BodyType = BodyType2D.Dynamic; // falls
            }
            return things.GameObject;
        });
        Settle();
        if (sea.draggablesTween.Count < THINGS) throw new InvalidOperationException("Some have missed the water.");
    }

    [Benchmark]
    public void TickAtRest() => Game.Tick();
}
