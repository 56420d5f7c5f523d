using static Content.Pictures.Garage;
using static Content.Pictures.Harbour;

namespace Content.Household;

/// <summary>Buckets, to carry things in.</summary>
public static class Buckets
{
    /// <summary>Adds one for water, of a blue that suits any place.</summary>
    public static Toy Bucket(this ToyHolder holder, float x = 0, float y = 0) => holder.Take(
        Carrier.Basket("Bucket", Stuff.LightMetal, WashBucketBack, WashBucketFront, bottom: -34, capacity: 2).Toy.Hangs(), x, y);

    /// <summary>Adds a small one for the beach.</summary>
    public static Toy SandBucket(this ToyHolder holder, float x, float y) => holder.Take(
        Carrier.Basket("Sand bucket", Stuff.Plastic, SandBucketBack, SandBucketFront, bottom: -14, capacity: 2).Toy, x, y);
}
