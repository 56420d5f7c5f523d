using static Content.Pictures.Garage;
using static Content.Pictures.Harbour;

namespace Content.Household;

/// <summary>Buckets, in which a child carries things or water.</summary>
public static class Buckets
{
    /// <summary>A large blue bucket, which looks right anywhere.</summary>
    public static readonly ToyKind Bucket = new(WashBucketBack, Stuff.LightMetal)
    {
        Name = "Bucket",
        SetUp = toy => toy.BecomesBucket(WashBucketWater, WashBucketFront, bottom: -34).HangsOnHooks(),
        GrippedAt = new(0, -86),
    };

    /// <summary>A small bucket for the beach.</summary>
    public static readonly ToyKind SandBucket = new(SandBucketBack, Stuff.Plastic)
    {
        Name = "Sand bucket",
        SetUp = toy => toy.BecomesBucket(SandBucketWater, SandBucketFront, bottom: -26),
        GrippedAt = new(0, -73),
    };
}
