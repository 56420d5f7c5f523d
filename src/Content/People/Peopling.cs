namespace Content;

/// <summary>Puts people, mannequins and clothes into a place.</summary>
public static class Peopling
{
    private const float PAIR_APART = 0.8f * Board.FINGER_SIZE; // a finger between two shoes finds one of them

    extension(ToyHolder holder)
    {
        /// <summary>Adds somebody: on the floor with their feet at that point; on a seat sitting, in a bed asleep.</summary>
        public Person Person(CastMember who, float x = 0, float y = 0)
        {
            var person = new Person(who);
            holder.Take(person.Toy, x, holder is Holder ? y : y - who.Kind.LegLength);
            return person;
        }

        /// <summary>Adds something to wear, by its foot; of a pair, both side by side. Gives its toy, or the right one.</summary>
        public Toy Clothing(Wearable wearable, float x = 0, float y = 0)
        {
            Toy[] toys = [.. wearable.Pieces.Select(piece => piece.Make())];
            foreach ((int index, Toy toy) in toys.Index())
            {
                float aside = (index - (toys.Length - 1) / 2f) * PAIR_APART;
                holder.Take(toy, x + aside, y + Board.Pixels(toy.Outline.Min.Y));
            }
            return toys[0];
        }
    }

    extension(Stage room)
    {
        /// <summary>Adds a dummy of a woman's or a girl's size; what it accepts and gives up is set on the result.</summary>
        public CharacterMannequin Mannequin(BodyKind size, float x, float y, params Wearable[] wears) =>
            room.Stand("Mannequin", x, y, shadow: 40).AsMannequin(size, wears);
    }

    /// <summary>One of those who wait behind the main menu comes to it at the first visit.</summary>
    public static void Awaits(this Holder place, CastMember who)
    {
        CharacterHolder holder = place.Add<CharacterHolder>();
        holder.characterTag = who.Tag;
        holder.setAsParent = true;
    }

    /// <summary>
    /// For the main menu's save scene, out of view: the strip and the holders find only people who have a file, and the first
    /// save writes theirs.
    /// </summary>
    internal static void AddPeopleInReserve()
    {
        Transform wings = Piece.Place("Those who wait").Thing("Out of view", -3000, Board.FLOOR_Y).Transform;
        CastMember[] callers = [Callers.Courier, Callers.Nicholas, Callers.Rory, Callers.Lena];
        foreach (CastMember who in (CastMember[])[.. Cast.Spare, Cast.Shopkeeper, .. callers])
            new Person(who).Toy.Transform.SetParent(wings, keepWorld: false);
    }
}
