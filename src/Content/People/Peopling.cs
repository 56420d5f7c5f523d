namespace Content;

/// <summary>Puts people, mannequins and clothes into a place.</summary>
public static class Peopling
{
    private const float PAIR_SPACING = 0.8f * Board.FINGER_SIZE; // so close that a finger between two shoes still finds one of them

    extension(ToyHolder holder)
    {
        /// <summary>Adds a person. They stand in a place, sit on a seat, and sleep in a bed.</summary>
        /// <param name="x">In a place, the position of their feet. In furniture, that of their hips, from the seat or the bed.</param>
        /// <param name="y">The same point as for x.</param>
        public Person AddPerson(CastMember who, float x = 0, float y = 0)
        {
            var person = new Person(who);
            bool isInFurniture = holder is Holder;
            float hipsY = isInFurniture ? y : y - who.Kind.LegLength;
            holder.AddToy(person.Toy, x, hipsY);
            return person;
        }

        /// <summary>Adds something to wear, with its lowest point at this y. Two shoes are put side by side.</summary>
        /// <returns>The new toy. Of a pair, the one for the wearer's right side.</returns>
        public Toy AddClothing(Wearable wearable, float x = 0, float y = 0)
        {
            Toy[] toys = [.. wearable.Pieces.Select(piece => piece.Make())];
            float middleIndex = (toys.Length - 1) / 2f; // 0 for a single thing, 0.5 for a pair
            foreach ((int index, Toy toy) in toys.Index())
            {
                float fromMiddle = (index - middleIndex) * PAIR_SPACING;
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
    /// Fetches a person into this seat when the child comes to the place for the first time. It must be somebody whom
    /// <see cref="AddPeopleInReserve"/> adds.
    /// </summary>
    public static void Awaits(this Holder seat, CastMember who)
    {
        CharacterHolder holder = seat.Add<CharacterHolder>();
        holder.characterTag = who.Tag;
        holder.setAsParent = true;
    }

    /// <summary>
    /// Adds those people who are in no place at first, out of view behind the main menu. Its first save writes a file for each of them.
    /// Only people who have a file can be fetched into a place, or appear in the strip of people at the edge of the screen.
    /// </summary>
    internal static void AddPeopleInReserve()
    {
        const float OUT_OF_VIEW_X = -3000; // far to the left of the menu

        Transform outOfView = Piece.Place("Those who wait").AddGroup("Out of view", OUT_OF_VIEW_X, Board.FLOOR_Y).Transform;

        // Besides the spare people, these are the shopkeeper, who is fetched into the shop, and those who come when they are called.
        CastMember[] people = [.. Cast.Spare, Cast.Shopkeeper, Callers.Courier, Callers.Nicholas, Callers.Rory, Callers.Lena];
        foreach (CastMember who in people) new Person(who).Toy.Transform.SetParent(outOfView, keepWorld: false);
    }
}
