namespace Content.Cooking;

/// <summary>What machines make drinks and ice of.</summary>
public static class Fruits
{
    /// <summary>What takes fruit, and nothing else.</summary>
    public static readonly Asset<SocketTag> Press = SocketTagValues.DefineTag("FRUIT_PRESS");

    private static readonly Dictionary<Picture, Color> _juices = new (Picture Fruit, int Juice)[]
    {
        (Icons.Strawberry, 0xf0455a), (Icons.Cherries, 0xd93a57), (Icons.RedApple, 0xe8434a), (Icons.Watermelon, 0xf76b7c),
        (Icons.Tomato, 0xe2533f), (Icons.Tangerine, 0xff9433), (Icons.Carrot, 0xf48a3c), (Icons.Mango, 0xffab40),
        (Icons.Peach, 0xffb08a), (Icons.Banana, 0xffd94a), (Icons.Lemon, 0xffe14f), (Icons.Pineapple, 0xffcf3f),
        (Icons.Melon, 0xb9d86a), (Icons.KiwiFruit, 0x9bd04f), (Icons.Lime, 0x8fcb45), (Icons.Pear, 0xb5cf50),
        (Icons.GreenApple, 0xa2d65a), (Icons.Cucumber, 0x86c070), (Icons.Blueberries, 0x7d7be0), (Icons.Grapes, 0xa06bd6),
        (Icons.Coconut, 0xfff6e6),
    }.ToDictionary(it => it.Fruit, it => Color.Hex(it.Juice));

    /// <summary>If the picture is a fruit's, it goes into presses, and colours what they make of it.</summary>
    internal static Toy WithJuiceOf(this Toy food, Picture picture)
    {
        if (!_juices.TryGetValue(picture, out Color juice)) return food;
        food.Root.Add<DataHolderColor>().values = [juice];
        return food.Tagged(Press);
    }
}
