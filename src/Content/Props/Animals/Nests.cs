using static Content.Pictures.Farm;

namespace Content.Animals;

/// <summary>Birds' nests, for eggs and whoever hatches.</summary>
public static class Nests
{
    public static Carrier New() => Carrier.Basket("Nest", Stuff.Plant, NestBack, NestFront, bottom: -20);
}
