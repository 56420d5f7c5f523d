using Content.Toys;
using Content.Water;
using static Content.Pictures.Pool;

namespace Content;

/// <summary>The pool with all that leads into it, and who and what floats there.</summary>
internal static class PoolBathing
{
    private const float X = 1974;
    private const float WATERLINE = 596;
    private const float BEHIND = 574;

    public static void AddBathing(this Stage room)
    {
        room.AddWaterSlide(X - 420, BEHIND).Person(PoolPeople.Maeve, -30);

        room.AddLifeguardChair(X - 8, BEHIND).Person(PoolPeople.Ronja).Wears(PoolRides.NewWhistle());
        room.AddDivingBoard(X + 360, BEHIND).Person(PoolPeople.Ayo, 90);

        SwimmingPool pool = room.AddSwimmingPool(X, WATERLINE);
        pool.Afloat(-40).Toy(SwimRings.Doughnut).Inside.Person(PoolPeople.Linh);
        pool.Afloat(-290).Toy(SwimRings.Duck).Inside.Person(PoolPeople.Robin);
        pool.Afloat(342).Toy(SwimRings.BlueBed).Inside.Person(PoolPeople.Ignatius);
        pool.Steps.Person(PoolPeople.Kojo);
        pool.Bottom.Toy(DivingRingCoral, Stuff.Plastic, -140);
        pool.Bottom.Toy(DivingRingSun, Stuff.Plastic, -50);
        pool.Bottom.Toy(DivingRingViolet, Stuff.Plastic, 200);
        pool.Bottom.Toy(CuddlyToys.Octopus, 90, high: 54);
    }
}
