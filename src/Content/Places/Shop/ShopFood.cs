using Content.Cooking;
using Content.Shops;
using Content.Toys;
using static Content.Pictures.Shop;

namespace Content;

/// <summary>The food in the shop: a shelf of groceries that never runs out, the chiller, and the cakes.</summary>
internal static class ShopFood
{
    private const float GROCERY_HEIGHT = 50;
    private const float CAKE_HEIGHT = 40;
    private const int GROCERIES_IN_ROW = 5;

    // Row by row, from the top of the shelf. Saves know each template by its name.
    private static readonly Asset<GameObject>[] _groceries =
    [
        NewGrocery("Honey", Foods.HoneyPot), NewGrocery("Jam", Foods.Jar), NewGrocery("Tin", Foods.CannedFood),
        NewGrocery("Biscuit", Foods.Cookie), NewGrocery("Chocolate", Foods.ChocolateBar),
        NewGrocery("Bread", Foods.Bread), NewGrocery("Cheese", Foods.CheeseWedge), NewGrocery("Butter", Foods.Butter),
        NewGrocery("Egg", Foods.Egg), NewGrocery("Pretzel", Foods.Pretzel),
        NewGrocery("Broccoli", Foods.Broccoli), NewGrocery("Tomato", Foods.Tomato), NewGrocery("Carrot", Foods.Carrot),
        NewGrocery("Corn", Foods.EarOfCorn), NewGrocery("Aubergine", Foods.Eggplant),
    ];

    /// <summary>Adds the shelf of groceries. Soon after one was taken, the next stands in its place.</summary>
    public static void AddFoodShelf(this Stage room, float x, float y)
    {
        const float TOP_ROW_Y = -248;
        const float ROW_SPACING = 94;
        const float FIRST_COLUMN_X = -148;
        const float COLUMN_SPACING = 74;

        Piece shelf = room.AddFurniture("Food shelf", x, y, shadowRadius: 205).Layers(FoodShelfBack);
        foreach ((int row, Asset<GameObject>[] goods) in _groceries.Chunk(GROCERIES_IN_ROW).Index())
        {
            float rowY = TOP_ROW_Y + row * ROW_SPACING;
            foreach ((int column, Asset<GameObject> grocery) in goods.Index())
                shelf.AddRefillingSpot(FIRST_COLUMN_X + column * COLUMN_SPACING, rowY, grocery);

            shelf.AddShelf(left: -186, right: 186, y: rowY); // for things that a child puts back
        }
        shelf.Layers(FoodShelfFront).WobblesWhenPressed(Sounds.Tap.Rustle);
        shelf.AddShelf(left: -196, right: 196, y: -378); // the top, which comes after the front: the front would hide what lies there
    }

    public static void AddFullChiller(this Stage room, float x, float y)
    {
        (Surface[] shelves, Surface top) = room.AddChiller(x, y);
        FillChiller(dairy: shelves[0], drinks: shelves[1], ices: shelves[2], lowest: shelves[3]);
        top.AddToy(CuddlyToys.Penguin, 70).SoundsWhenTapped(Sounds.Body.Sneeze, Sounds.Mountain.Penguin);
    }

    /// <summary>Adds a glass case with two boards of cakes, and a birthday cake on top.</summary>
    public static void AddCakeCase(this Stage room, float x, float y)
    {
        Piece cakes = room.AddFurniture("Cake case", x, y, shadowRadius: 150);
        cakes.Put(BakeryBack).WobblesWhenPressed(Sounds.Tap.Glass);

        Surface high = cakes.AddShelf(left: -130, right: 130, y: -124);
        Surface low = cakes.AddShelf(left: -130, right: 130, y: -70);
        high.AddToy(Foods.Croissant, -96, height: CAKE_HEIGHT);
        high.AddToy(Foods.Cupcake, -32, height: CAKE_HEIGHT);
        high.AddToy(Foods.Doughnut, 32, height: CAKE_HEIGHT);
        high.AddToy(Foods.Cupcake, 96, height: CAKE_HEIGHT);
        low.AddToy(Foods.Bagel, -84, height: CAKE_HEIGHT);
        low.AddFood(Icons.Pie, 0, height: CAKE_HEIGHT);
        low.AddToy(Foods.Pretzel, 84, height: CAKE_HEIGHT);

        Surface top = cakes.Layers(BakeryGlass).AddShelf(left: -144, right: 144, y: -188);
        top.AddToy(BirthdayCakes.Cake, -70);
        top.AddToy(Foods.Shortcake, 60);
    }

    private static void FillChiller(Surface dairy, Surface drinks, Surface ices, Surface lowest)
    {
        dairy.AddToy(Glassware.MilkCarton, -84, height: 52).Holds(Drinks.Milk).NeverRunsOut();
        dairy.AddToy(Foods.Butter, -32);
        dairy.AddToy(Foods.CheeseWedge, 34);
        dairy.AddToy(Foods.Egg, 86);

        drinks.AddToy(Beverages.BeverageBox, -84);
        drinks.AddToy(Beverages.BeverageBox, -32);
        drinks.AddToy(Beverages.CupWithStraw, 34);
        drinks.AddToy(Beverages.CupWithStraw, 86);

        ices.AddToy(Foods.IceCream, -84);
        ices.AddToy(Foods.ShavedIce, -32);
        ices.AddToy(Foods.SoftIceCream, 34);
        ices.AddToy(Foods.SoftIceCream, 86);

        lowest.AddToy(Foods.Fish, -84);
        lowest.AddToy(Foods.Shrimp, -32);
        lowest.AddToy(Foods.Custard, 34);
        lowest.AddToy(Foods.Butter, 86);
    }

    private static Asset<GameObject> NewGrocery(string name, ToyKind food) =>
        Toy.Template($"Shop/{name}", () => food.New(GROCERY_HEIGHT).ForSale());
}
