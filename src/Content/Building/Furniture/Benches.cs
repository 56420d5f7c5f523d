using static Content.Pictures.Street;

namespace Content;

/// <summary>The benches of the outdoors.</summary>
public static class Benches
{
    /// <summary>Adds one, and gives its two seats.</summary>
    public static (Holder Left, Holder Right) Bench(this Stage room, float x, float y)
    {
        Piece bench = room.Stand("Bench", x, y, shadow: 126).Layers(BenchBack).SnowCap(-134, 134, -154);
        bench.Answers(Sounds.Tap.Wood).Shelf(-116, 116, -80);
        (Holder, Holder) seats = (bench.Seat(-70, -78), bench.Seat(70, -78));
        bench.Layers(BenchFront);
        return seats;
    }
}
