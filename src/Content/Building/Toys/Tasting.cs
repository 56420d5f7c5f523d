namespace Content;

/// <summary>What food and drink do while they are held at somebody's mouth, by themselves or on a tray.</summary>
public static class Tasting
{
    extension(Toy toy)
    {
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
    public static Toy Food(this ToyHolder holder, Picture picture, float x = 0, float high = 0) =>
        holder.Toy(picture, Stuff.Food, x, high: high).Tasty();
}
