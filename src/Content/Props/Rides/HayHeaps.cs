using static Content.Pictures.Farm;

namespace Content.Rides;

/// <summary>A heap of hay to jump into, and bales of hay.</summary>
public static class HayHeaps
{
    /// <summary>A bale that people sit on, and that carries things on top.</summary>
    public static readonly ToyKind Bale = new(HayBale, Stuff.Plant)
    {
        SetUp = toy =>
        {
            toy.Carries(front: null, bottom: -64).Bulky();
            toy.Look.AddSeat(0, -66);
        },
    };

    private static readonly Puff _straws = new(
        "Straws",
        new(HayBunch)
        {
            Count = 9,
            Size = 0.26f,
            Speed = 3,
            Gravity = 0.6f,
            Seconds = 1,
            SpreadDegrees = 60,
            SpinDegreesPerSecond = 200,
        });

    /// <summary>Adds a heap with two seats. A mouse looks out when the heap is touched.</summary>
    /// <returns>The seat in the middle.</returns>
    public static Holder AddHayHeap(this Stage room, float x, float y)
    {
        Piece heap = room.AddFurniture("Hay heap", x, y, shadowRadius: 170).Layers(HayHeapBack);
        Piece mouse = heap.Put(Icons.Mouse, 110, -80).ScaledToHeight(44);
        Holder middle = heap.AddSeat(0, -92, width: 220).ReceivesWithSound(Sounds.Tap.Rustle);
        heap.AddSeat(136, -60).ReceivesWithSound(Sounds.Tap.Rustle);
        Piece front = heap.Put(HayHeapFront);
        heap.AddShelf(left: -54, right: 54, y: -158);
        Moment touched = front.Pressed();
        touched.Wobbles(heap).Sounds(Sounds.Tap.Rustle).Sounds(Sounds.Animal.Mouse).Puffs(_straws, 0, -70);
        touched.Peeks(mouse, x: 10, y: -60);

        // Only the middle is high enough to jump into. The seat beside it is low.
        middle.GivenByFinger.Puffs(_straws).Wobbles(heap).Sounds(Sounds.Playground.Trampoline);
        return middle;
    }
}
