using static Content.Pictures.Garage;

namespace Content.Household;

/// <summary>Buckets for water, of a blue that suits any place.</summary>
public static class Buckets
{
    public static Toy Bucket(this ToyHolder holder, float x = 0, float y = 0) =>
        holder.Toy("Bucket", Stuff.LightMetal, x, y, look => look.Layers(WashBucketBack, WashBucketFront)).Hangs();
}
