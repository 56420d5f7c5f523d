namespace Content;

/// <summary>
/// The toys that a child can buy with play money at a stall (<see cref="Shops.LookShops"/>). A truck brings them into the street.
/// </summary>
public static class ToysToOrder
{
    public static readonly ToyToOrder Rocket = new("Rocket", Icons.Rocket, Stuff.Metal, Sounds.Toy.Rocket, Price: 15);
    public static readonly ToyToOrder Dragon = new("Dragon", Icons.Dragon, Stuff.Plush, Sounds.Toy.Squeak, Price: 20);
    public static readonly ToyToOrder Helicopter = new("Helicopter", Icons.Helicopter, Stuff.Plastic, Sounds.Toy.Clockwork, Price: 30);
    public static readonly ToyToOrder Saucer = new("Saucer", Icons.FlyingSaucer, Stuff.Metal, Sounds.Toy.WhistleUp, Price: 35);
    public static readonly ToyToOrder Koala = new("Koala", Icons.Koala, Stuff.Plush, Sounds.Toy.Squeak, Price: 15);
    public static readonly ToyToOrder Saxophone = new("Saxophone", Icons.Saxophone, Stuff.Metal, Sounds.ToyMusic.Trumpet, Price: 25);
    public static readonly ToyToOrder FireEngine = new("FireEngine", Icons.FireEngine, Stuff.Metal, Sounds.Vehicle.Honk, Price: 30);
    public static readonly ToyToOrder Flamingo = new("Flamingo", Icons.Flamingo, Stuff.Plastic, Sounds.Toy.Inflate, Price: 10);
    public static readonly ToyToOrder CrystalBall = new("CrystalBall", Icons.CrystalBall, Stuff.Glass, Sounds.Magic.Sparkle, Price: 40);
    public static readonly ToyToOrder CarouselHorse = new("CarouselHorse", Icons.CarouselHorse, Stuff.Wood, Sounds.Animal.Horse, Price: 45);
    public static readonly ToyToOrder Kangaroo = new("Kangaroo", Icons.Kangaroo, Stuff.Plush, Sounds.Tap.Boing, Price: 20);
    public static readonly ToyToOrder Ferry = new("Ferry", Icons.Ferry, Stuff.Plastic, Sounds.Vehicle.ShipHorn, Price: 35);
    public static readonly ToyToOrder Tiger = new("Tiger", Icons.TigerFace, Stuff.Plush, Sounds.Animal.Purr, Price: 15);
    public static readonly ToyToOrder Skateboard = new("Skateboard", Icons.Skateboard, Stuff.Wood, Sounds.Handling.Rolling, Price: 30);
    public static readonly ToyToOrder CircusTent = new("CircusTent", Icons.CircusTent, Stuff.Cloth, Sounds.ToyMusic.DrumRoll, Price: 50);
    public static readonly ToyToOrder Sloth = new("Sloth", Icons.Sloth, Stuff.Plush, Sounds.Tap.Cushion, Price: 10);
    public static readonly ToyToOrder Tractor = new("Tractor", Icons.Tractor, Stuff.Metal, Sounds.Vehicle.Vroom, Price: 25);
    public static readonly ToyToOrder WishingStar = new("WishingStar", Icons.GlowingStar, Stuff.Plastic, Sounds.Magic.Surprise, Price: 5);

    // Nothing reads this field, but saves find the tags of the toys through it. It has to stand below the toys, since it is filled from
    // those that were made before it.
    private static readonly Asset<KeyTag>[] _kinds = [.. All.Select(toy => toy.Kind)];

    /// <summary>All toys to order that the program declares, which are those above.</summary>
    public static IEnumerable<ToyToOrder> All => DeclaredObjects.FindAll<ToyToOrder>(typeof(ToysToOrder).Assembly);
}

/// <summary>A toy that can be bought at the stall.</summary>
/// <param name="Name">Saves know the toy by this name, so it must never change.</param>
/// <param name="Stuff">What the toy is made of. Plush toys behave like dolls.</param>
/// <param name="TapSound">What the toy plays when it is tapped.</param>
/// <param name="Price">In play money.</param>
public sealed record ToyToOrder(string Name, Picture Picture, Stuff Stuff, SoundAsset TapSound, int Price)
{
    public Asset<KeyTag> Kind { get; } = Tags.DefineKind($"Ordered{Name}");

    /// <summary>Makes the template that a truck copies when it brings the toy.</summary>
    public Asset<GameObject> NewTemplate() => Toy.Template($"Ordered{Name}", () =>
    {
        Toy toy = Toy.FromPicture(Picture, Stuff, height: 96).Named(Name).OfKind(Kind).SoundsWhenTapped(TapSound);
        if (Stuff == Stuff.Plush) toy.BehavesLikeDoll();
        toy.Tapped.Hops(height: 110, seconds: 0.8f).Puffs(Puff.Sparkles);
        return toy;
    });
}
