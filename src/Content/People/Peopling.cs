namespace Content;

/// <summary>Puts people, mannequins and clothes into a place.</summary>
public static class Peopling
{
    private const float PAIR_SPACING = 0.8f * Board.FINGER_SIZE; // so close that a finger between two shoes still finds one of them

    extension(ToyHolder holder)
    {
        /// <summary>
        /// Adds a person. In a place, the position is that of their feet. On a seat they sit, and in a bed they sleep: there, the position
        /// is that of their hips, from the seat or the bed.
        /// </summary>
        public Person AddPerson(CastMember who, float x = 0, float y = 0)
        {
            var person = new Person(who);
            bool isInFurniture = holder is Holder;
            float hipsY = isInFurniture ? y : y - who.Kind.LegLength;
            holder.AddToy(person.Toy, x, hipsY);
            return person;
        }

        /// <summary>Adds something to wear, with its lowest point at this y. Two shoes are put side by side.</summary>
        /// <returns>The new toy; of a pair, the right one.</returns>
        public Toy AddClothing(Wearable wearable, float x = 0, float y = 0)
        {
            Toy[] toys = [.. wearable.Pieces.Select(piece => piece.Make())];
            foreach ((int index, Toy toy) in toys.Index())
            {
                float fromMiddle = (index - (toys.Length - 1) / 2f) * PAIR_SPACING;
                holder.AddToy(toy, x + fromMiddle, y + Board.Pixels(toy.Outline.Min.Y));
            }
            return toys[0];
        }
    }

    extension(Stage room)
    {
        /// <summary>Adds a mannequin, with its foot at this position.</summary>
        /// <param name="size">The kind of people whose clothes look right on it.</param>
        /// <param name="wears">What it wears at first.</param>
        public CharacterMannequin AddMannequin(BodyKind size, float x, float y, params Wearable[] wears) =>
            room.AddFurniture("Mannequin", x, y, shadowRadius: 40).AsMannequin(size, wears);
    }

    /// <summary>
    /// Fetches a person into this holder when the child comes to the place for the first time. It must be somebody whom
    /// <see cref="AddPeopleInReserve"/> adds.
    /// </summary>
    public static void Awaits(this Holder place, CastMember who)
    {
        CharacterHolder holder = place.Add<CharacterHolder>();
        holder.characterTag = who.Tag;
        holder.setAsParent = true;
    }

    /// <summary>
    /// Adds those people who are in no place at first, out of view behind the main menu. Its first save writes a file for each of them.
    /// Only people who have a file can be fetched into a place, or appear in the strip of people at the edge of the screen.
    /// </summary>
    internal static void AddPeopleInReserve()
    {
        Transform outOfView = Piece.Place("Those who wait").AddGroup("Out of view", -3000, Board.FLOOR_Y).Transform;
        CastMember[] people = [.. Cast.Spare, Cast.Shopkeeper, Callers.Courier, Callers.Nicholas, Callers.Rory, Callers.Lena];
        foreach (CastMember who in people) new Person(who).Toy.Transform.SetParent(outOfView, keepWorld: false);
    }
}
