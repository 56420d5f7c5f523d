namespace Content.Household;

/// <summary>Open containers to carry about, with toys or food in them: baskets, crates and a nest.</summary>
public static class Baskets
{
    /// <summary>A basket with a high handle, for logs or roses.</summary>
    public static readonly ToyKind Wicker =
        Basket("Wicker basket", Stuff.Wood, Pictures.Home.LogBasketBack, Pictures.Home.LogBasketFront, bottom: -48) with
        {
            GrippedAt = new(0, -113),
        };

    /// <summary>A low basket without a handle.</summary>
    public static readonly ToyKind Flat =
        Basket("Flat basket", Stuff.Wood, Pictures.PuzzleIsland.SoftBasketBack, Pictures.PuzzleIsland.SoftBasketFront, bottom: -46);

    /// <summary>A basket for the shop, and for picnics.</summary>
    public static readonly ToyKind Shopping =
        Basket("Basket", Stuff.Plastic, Pictures.Shop.BasketBack, Pictures.Shop.BasketFront, bottom: -32) with { GrippedAt = new(0, -86) };

    public static readonly ToyKind Laundry =
        Basket("Washing basket", Stuff.Wood, Pictures.Bathroom.LaundryBasketBack, Pictures.Bathroom.LaundryBasketFront, bottom: -88);

    /// <summary>A wooden crate, such as one for fruit.</summary>
    public static readonly ToyKind Crate =
        Basket("Crate", Stuff.Wood, Pictures.Shop.CrateBack, Pictures.Shop.CrateFront, bottom: -8);

    /// <summary>A low crate, as fishermen have on a quay.</summary>
    public static readonly ToyKind FishCrate =
        Basket("Fish crate", Stuff.Wood, Pictures.Harbour.CrateBack, Pictures.Harbour.CrateFront, bottom: -18);

    /// <summary>A nest for eggs, and for the bird that hatches them.</summary>
    public static readonly ToyKind Nest = Basket("Nest", Stuff.Plant, Pictures.Farm.NestBack, Pictures.Farm.NestFront, bottom: -20);

    /// <param name="bottom">The y at which things stand in the basket, in pixels from its pivot.</param>
    private static ToyKind Basket(string name, Stuff stuff, Picture back, Picture front, float bottom) =>
        new(back, stuff) { Name = name, SetUp = toy => toy.Carries(front, bottom) };
}
