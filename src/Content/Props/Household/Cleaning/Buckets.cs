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
        Powers = toy => toy.Scoops(WashBucketWater, WashBucketFront, bottom: -34).Hangs(),
        GrippedAt = new(0, -86),
    };

    /// <summary>A small one for the beach.</summary>
    public static readonly ToyKind SandBucket = new(SandBucketBack, Stuff.Plastic)
    {
        Name = "Sand bucket",
        Powers = toy => toy.Scoops(SandBucketWater, SandBucketFront, bottom: -26),
        GrippedAt = new(0, -73),
    };
}
