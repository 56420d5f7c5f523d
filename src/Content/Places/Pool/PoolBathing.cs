using Content.Toys;
using Content.Water;
using static Content.Pictures.Pool;

namespace Content;

/// <summary>The swimming pool with who and what is in the water, and behind it a slide, a lifeguard's chair and a diving board.</summary>
/// <remarks>
/// Positions are pixels from the upper left corner of the place. The x of what is in the pool counts from the pool's middle.
/// </remarks>
internal static class PoolBathing
{
    private const float POOL_X = 1974; // the middle of the pool
    private const float BEHIND_POOL_Y = 574; // the foot of what stands there

    public static void AddBathing(this Stage room)
    {
        room.AddWaterSlide(POOL_X - 420, BEHIND_POOL_Y).AddPerson(PoolPeople.Maeve, -30);
        room.AddLifeguardChair(POOL_X - 8, BEHIND_POOL_Y).AddPerson(PoolPeople.Ronja).Wears(PoolRides.NewWhistle());
        room.AddDivingBoard(POOL_X + 360, BEHIND_POOL_Y).AddPerson(PoolPeople.Ayo, 90);

        SwimmingPool pool = room.AddSwimmingPool(POOL_X, 596);
        pool.FloatingPlace(-40).AddToy(SwimRings.Doughnut).Inside.AddPerson(PoolPeople.Linh);
        pool.FloatingPlace(-290).AddToy(SwimRings.Duck).Inside.AddPerson(PoolPeople.Robin);
        pool.FloatingPlace(342).AddToy(SwimRings.BlueBed).Inside.AddPerson(PoolPeople.Ignatius);
        pool.Steps.AddPerson(PoolPeople.Kojo);
        pool.Bottom.AddToy(DivingRingCoral, Stuff.Plastic, -140);
        pool.Bottom.AddToy(DivingRingSun, Stuff.Plastic, -50);
        pool.Bottom.AddToy(DivingRingViolet, Stuff.Plastic, 200);
        pool.Bottom.AddToy(CuddlyToys.Octopus, 90, height: 54);
    }
}
