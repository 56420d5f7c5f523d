namespace Content.Cooking;

/// <summary>All that can be eaten in more than one place, as large as it lies in most.</summary>
public static class Foods
{
    public static readonly ToyKind RedApple = Food(Icons.RedApple, 42), GreenApple = Food(Icons.GreenApple, 44);
    public static readonly ToyKind Pear = Food(Icons.Pear, 48), Banana = Food(Icons.Banana, 46), Grapes = Food(Icons.Grapes, 52);
    public static readonly ToyKind Strawberry = Food(Icons.Strawberry, 38), Blueberries = Food(Icons.Blueberries, 36);
    public static readonly ToyKind Cherries = Food(Icons.Cherries, 40), Mango = Food(Icons.Mango, 38), Lemon = Food(Icons.Lemon, 36);
    public static readonly ToyKind KiwiFruit = Food(Icons.KiwiFruit, 40), Peach = Food(Icons.Peach, 42);
    public static readonly ToyKind Coconut = Food(Icons.Coconut, 44), Melon = Food(Icons.Melon, 44), Tangerine = Food(Icons.Tangerine, 40);
    public static readonly ToyKind Watermelon = Food(Icons.Watermelon, 56), Pineapple = Food(Icons.Pineapple, 78);

    public static readonly ToyKind Carrot = Food(Icons.Carrot, 56), Tomato = Food(Icons.Tomato, 40), Onion = Food(Icons.Onion, 40);
    public static readonly ToyKind Potato = Food(Icons.Potato, 36), RoastedSweetPotato = Food(Icons.RoastedSweetPotato, 38);
    public static readonly ToyKind Broccoli = Food(Icons.Broccoli, 60), LeafyGreen = Food(Icons.LeafyGreen, 60);
    public static readonly ToyKind HotPepper = Food(Icons.HotPepper, 54), Cucumber = Food(Icons.Cucumber, 44);
    public static readonly ToyKind Eggplant = Food(Icons.Eggplant, 50), EarOfCorn = Food(Icons.EarOfCorn, 58);
    public static readonly ToyKind Mushroom = Food(Icons.Mushroom, 56), Chestnut = Food(Icons.Chestnut, 34);

    public static readonly ToyKind Bread = Food(Icons.Bread, 50), BaguetteBread = Food(Icons.BaguetteBread, 72);
    public static readonly ToyKind Bagel = Food(Icons.Bagel, 38), Croissant = Food(Icons.Croissant, 38);
    public static readonly ToyKind Pretzel = Food(Icons.Pretzel, 42), Sandwich = Food(Icons.Sandwich, 40);
    public static readonly ToyKind Butter = Food(Icons.Butter, 32), CheeseWedge = Food(Icons.CheeseWedge, 42), Egg = Food(Icons.Egg, 40);
    public static readonly ToyKind HoneyPot = new(Icons.HoneyPot, Stuff.Food, 52) { Powers = toy => toy.Tasty().RunsAsHoney() };
    public static readonly ToyKind Jar = Food(Icons.Jar, 52), CannedFood = Food(Icons.CannedFood, 46);

    public static readonly ToyKind Pizza = Food(Icons.Pizza, 54), HotDog = Food(Icons.HotDog, 42), Hamburger = Food(Icons.Hamburger, 50);
    public static readonly ToyKind FrenchFries = Food(Icons.FrenchFries, 58), Pancakes = Food(Icons.Pancakes, 44);
    public static readonly ToyKind Waffle = Food(Icons.Waffle, 42), PotOfFood = Food(Icons.PotOfFood, 56);
    public static readonly ToyKind Dumpling = Food(Icons.Dumpling, 40), RiceBall = Food(Icons.RiceBall, 42);

    public static readonly ToyKind Fish = Food(Icons.Fish, 42, tapped => tapped.Hops(height: 24), Sounds.Animal.Fish);
    public static readonly ToyKind Shrimp = Food(Icons.Shrimp, 38), FriedShrimp = Food(Icons.FriedShrimp, 44);
    public static readonly ToyKind Sushi = Food(Icons.Sushi, 36);
    public static readonly ToyKind FishCakeWithSwirl = Food(Icons.FishCakeWithSwirl, 42), Crab = Food(Icons.Crab, 48);
    public static readonly ToyKind Lobster = Food(Icons.Lobster, 56), Squid = Food(Icons.Squid, 50);

    public static readonly ToyKind Cookie = Food(Icons.Cookie, 36), Cupcake = Food(Icons.Cupcake, 44);
    public static readonly ToyKind Doughnut = Food(Icons.Doughnut, 40), Shortcake = Food(Icons.Shortcake, 48);
    public static readonly ToyKind Custard = Food(Icons.Custard, 36, tapped => tapped.Swings(degrees: 12), Sounds.Tap.Jiggle);
    public static readonly ToyKind ChocolateBar = Food(Icons.ChocolateBar, 50), Candy = Food(Icons.Candy, 40);
    public static readonly ToyKind Lollipop = Food(Icons.Lollipop, 56) with { GrippedAt = new(7, -17) };
    public static readonly ToyKind Popcorn = Food(Icons.Popcorn, 60, tapped => tapped.Hops().PuffsOver(Puff.Confetti));
    public static readonly ToyKind SoftIceCream = Food(Icons.SoftIceCream, 58), IceCream = Food(Icons.IceCream, 50);
    public static readonly ToyKind ShavedIce = Food(Icons.ShavedIce, 56);

    private static ToyKind Food(Picture look, float high, Action<Moment>? answers = null, params SoundAsset[] says) =>
        new(look, Stuff.Food, high, says)
        {
            Powers = food =>
            {
                food.Tasty();
                answers?.Invoke(food.Tapped);
            },
        };
}
