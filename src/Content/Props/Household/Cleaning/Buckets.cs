using static Content.Pictures.Garage;
using static Content.Pictures.Harbour;

namespace Content.Household;

/// <summary>Buckets, to carry things in, or water.</summary>
public static class Buckets
{
    /// <summary>One for water, of a blue that suits any place.</summary>
    public static readonly ToyKind Bucket = new(WashBucketBack, Stuff.LightMetal)
    {
        Name = "Bucket",
        Powers = toy => toy.Scoops(WashBucketWater).Carries(WashBucketFront, bottom: -34, capacity: 2).Hangs(),
        GrippedAt = new(0, -86),
    };

    /// <summary>A small one for the beach.</summary>
    public static readonly ToyKind SandBucket = new(SandBucketBack, Stuff.Plastic)
    {
        Name = "Sand bucket",
        Powers = toy => toy.Scoops(SandBucketWater).Carries(SandBucketFront, bottom: -26, capacity: 2),
        GrippedAt = new(0, -73),
    };
}
