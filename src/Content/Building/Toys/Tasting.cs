namespace Content;

/// <summary>What food and drink do while they are held at somebody's mouth, by themselves or on a tray.</summary>
public static class Tasting
{
    extension(Toy toy)
    {
        /// <summary>Something to eat, of one picture, in no holder.</summary>
        public static Toy LooseFood(Picture picture, float high = 0) => Toy.Loose(picture, Stuff.Food, high).Tasty();

        /// <summary>The same as a <see cref="Toy.Template"/>.</summary>
        public static Asset<GameObject> FoodTemplate(string name, Picture picture, float high = 0) =>
            Toy.Template(name, () => Toy.LooseFood(picture, high));

        /// <summary>It is food, and is munched.</summary>
        public Toy Tasty()
        {
            toy.TiltsAt(SocketTagValues.CHARACTER_MOUTH, degrees: 14, Sounds.Food.Munch[0]);
            return toy.Tagged(SocketTagValues.CONSUME_FOOD);
        }

        /// <summary>It tilts, and is slurped.</summary>
        public Toy Sipped()
        {
            toy.TiltsAt(SocketTagValues.CHARACTER_MOUTH, degrees: -38, Sounds.Food.Slurp);
            return toy;
        }
    }

    /// <summary>Adds something to eat, of one picture.</summary>
    public static Toy Food(this ToyHolder holder, Picture picture, float x = 0, float y = 0, float high = 0) =>
        holder.Toy(picture, Stuff.Food, x, y, high).Tasty();
}
