namespace Content.Cooking;

/// <summary>The fruit and vegetables of which machines make drinks and ice, each with the colour of its juice.</summary>
public static class Fruits
{
    /// <summary>The tag of places that take only fruit and vegetables.</summary>
    public static readonly Asset<SocketTag> Press = SocketTagValues.DefineTag("FRUIT_PRESS");

    private static readonly Dictionary<Picture, Color> _juices = new (Picture Fruit, int Juice)[]
    {
        (Icons.Strawberry, 0xf0455a), (Icons.Cherries, 0xd93a57), (Icons.RedApple, 0xe8434a), (Icons.Watermelon, 0xf76b7c),
        (Icons.Tomato, 0xe2533f), (Icons.Tangerine, 0xff9433), (Icons.Carrot, 0xf48a3c), (Icons.Mango, 0xffab40),
        (Icons.Peach, 0xffb08a), (Icons.Banana, 0xffd94a), (Icons.Lemon, 0xffe14f), (Icons.Pineapple, 0xffcf3f),
        (Icons.Melon, 0xb9d86a), (Icons.KiwiFruit, 0x9bd04f), (Icons.Lime, 0x8fcb45), (Icons.Pear, 0xb5cf50),
        (Icons.GreenApple, 0xa2d65a), (Icons.Cucumber, 0x86c070), (Icons.Blueberries, 0x7d7be0), (Icons.Grapes, 0xa06bd6),
        (Icons.Coconut, 0xfff6e6), (Icons.Broccoli, 0x6fae4e), (Icons.LeafyGreen, 0x84c25c), (Icons.HotPepper, 0xe8503c),
        (Icons.Eggplant, 0x8f64b0), (Icons.EarOfCorn, 0xffd65c), (Icons.Potato, 0xe6c98f), (Icons.RoastedSweetPotato, 0xd98a4e),
        (Icons.Onion, 0xe9d3a8), (Icons.Mushroom, 0xe0b79a), (Icons.Chestnut, 0xa9714a),
        (Pictures.Plants.FruitTomato, 0xe2533f), (Pictures.Plants.FruitPumpkin, 0xf59a45),
    }.ToDictionary(it => it.Fruit, it => Color.Hex(it.Juice));

    /// <summary>Lets food go into machines for fruit, and gives it its juice's colour, if its picture shows fruit or vegetables.</summary>
    internal static Toy WithJuiceOf(this Toy food, Picture picture)
    {
        if (!_juices.TryGetValue(picture, out Color juice)) return food;
        food.Root.Add<DataHolderColor>().values = [juice];
        return food.FitsInto(Press);
    }
}
