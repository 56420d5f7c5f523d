namespace Content.Cooking;

/// <summary>The food that lies in more than one place.</summary>
public static class Foods
{
    public static readonly ToyKind RedApple = Food(Icons.RedApple, 42);
    public static readonly ToyKind GreenApple = Food(Icons.GreenApple, 44);
    public static readonly ToyKind Pear = Food(Icons.Pear, 48);
    public static readonly ToyKind Banana = Food(Icons.Banana, 46);
    public static readonly ToyKind Grapes = Food(Icons.Grapes, 52);
    public static readonly ToyKind Strawberry = Food(Icons.Strawberry, 38);
    public static readonly ToyKind Blueberries = Food(Icons.Blueberries, 36);
    public static readonly ToyKind Cherries = Food(Icons.Cherries, 40);
    public static readonly ToyKind Mango = Food(Icons.Mango, 38);
    public static readonly ToyKind Lemon = Food(Icons.Lemon, 36);
    public static readonly ToyKind KiwiFruit = Food(Icons.KiwiFruit, 40);
    public static readonly ToyKind Peach = Food(Icons.Peach, 42);
    public static readonly ToyKind Coconut = Food(Icons.Coconut, 44);
    public static readonly ToyKind Melon = Food(Icons.Melon, 44);
    public static readonly ToyKind Tangerine = Food(Icons.Tangerine, 40);
    public static readonly ToyKind Watermelon = Food(Icons.Watermelon, 56);
    public static readonly ToyKind Pineapple = Food(Icons.Pineapple, 78);

    public static readonly ToyKind Carrot = Food(Icons.Carrot, 56);
    public static readonly ToyKind Tomato = Food(Icons.Tomato, 40);
    public static readonly ToyKind Onion = Food(Icons.Onion, 40);
    public static readonly ToyKind Potato = Food(Icons.Potato, 36);
    public static readonly ToyKind RoastedSweetPotato = Food(Icons.RoastedSweetPotato, 38);
    public static readonly ToyKind Broccoli = Food(Icons.Broccoli, 60);
    public static readonly ToyKind LeafyGreen = Food(Icons.LeafyGreen, 60);
    public static readonly ToyKind HotPepper = Food(Icons.HotPepper, 54);
    public static readonly ToyKind Cucumber = Food(Icons.Cucumber, 44);
    public static readonly ToyKind Eggplant = Food(Icons.Eggplant, 50);
    public static readonly ToyKind EarOfCorn = Food(Icons.EarOfCorn, 58);
    public static readonly ToyKind Mushroom = Food(Icons.Mushroom, 56);
    public static readonly ToyKind Chestnut = Food(Icons.Chestnut, 34);

    public static readonly ToyKind Bread = Food(Icons.Bread, 50);
    public static readonly ToyKind BaguetteBread = Food(Icons.BaguetteBread, 72);
    public static readonly ToyKind Bagel = Food(Icons.Bagel, 38);
    public static readonly ToyKind Croissant = Food(Icons.Croissant, 38);
    public static readonly ToyKind Pretzel = Food(Icons.Pretzel, 42);
    public static readonly ToyKind Sandwich = Food(Icons.Sandwich, 40);
    public static readonly ToyKind Butter = Food(Icons.Butter, 32);
    public static readonly ToyKind CheeseWedge = Food(Icons.CheeseWedge, 42);
    public static readonly ToyKind Egg = Food(Icons.Egg, 40);
    public static readonly ToyKind HoneyPot = new(Icons.HoneyPot, Stuff.Food, Height: 52)
    {
        SetUp = toy => toy.BecomesFood().SquirtsHoney(),
    };
    public static readonly ToyKind Jar = Food(Icons.Jar, 52);
    public static readonly ToyKind CannedFood = Food(Icons.CannedFood, 46);

    public static readonly ToyKind Pizza = Food(Icons.Pizza, 54);
    public static readonly ToyKind HotDog = Food(Icons.HotDog, 42);
    public static readonly ToyKind Hamburger = Food(Icons.Hamburger, 50);
    public static readonly ToyKind FrenchFries = Food(Icons.FrenchFries, 58);
    public static readonly ToyKind Pancakes = Food(Icons.Pancakes, 44);
    public static readonly ToyKind Waffle = Food(Icons.Waffle, 42);
    public static readonly ToyKind PotOfFood = Food(Icons.PotOfFood, 56);
    public static readonly ToyKind Dumpling = Food(Icons.Dumpling, 40);
    public static readonly ToyKind RiceBall = Food(Icons.RiceBall, 42);

    public static readonly ToyKind Fish = Food(Icons.Fish, 42, tapped => tapped.Hops(height: 24), Sounds.Animal.Fish);
    public static readonly ToyKind Shrimp = Food(Icons.Shrimp, 38);
    public static readonly ToyKind FriedShrimp = Food(Icons.FriedShrimp, 44);
    public static readonly ToyKind Sushi = Food(Icons.Sushi, 36);
    public static readonly ToyKind FishCakeWithSwirl = Food(Icons.FishCakeWithSwirl, 42);
    public static readonly ToyKind Crab = Food(Icons.Crab, 48);
    public static readonly ToyKind Lobster = Food(Icons.Lobster, 56);
    public static readonly ToyKind Squid = Food(Icons.Squid, 50);

    public static readonly ToyKind Cookie = Food(Icons.Cookie, 36);
    public static readonly ToyKind Cupcake = Food(Icons.Cupcake, 44);
    public static readonly ToyKind Doughnut = Food(Icons.Doughnut, 40);
    public static readonly ToyKind Shortcake = Food(Icons.Shortcake, 48);
    public static readonly ToyKind Custard = Food(Icons.Custard, 36, tapped => tapped.Swings(degrees: 12), Sounds.Tap.Jiggle);
    public static readonly ToyKind ChocolateBar = Food(Icons.ChocolateBar, 50);
    public static readonly ToyKind Candy = Food(Icons.Candy, 40);
    public static readonly ToyKind Lollipop = Food(Icons.Lollipop, 56) with { GrippedAt = new(7, -17) };
    public static readonly ToyKind Popcorn = Food(Icons.Popcorn, 60, tapped => tapped.Hops().PuffsFromTop(Puff.Confetti));
    public static readonly ToyKind SoftIceCream = Food(Icons.SoftIceCream, 58);
    public static readonly ToyKind IceCream = Food(Icons.IceCream, 50);
    public static readonly ToyKind ShavedIce = Food(Icons.ShavedIce, 56);

    /// <param name="height">Height in pixels.</param>
    /// <param name="answers">Adds to what happens at a tap.</param>
    private static ToyKind Food(Picture look, float height, Action<Moment>? answers = null, params SoundAsset[] says) =>
        new(look, Stuff.Food, height, says)
        {
            SetUp = food =>
            {
                food.BecomesFood();
                answers?.Invoke(food.Tapped);
            },
        };
}
