using Framework.Extensions;

namespace Content;

/// <summary>Puts people, mannequins and clothes into a place.</summary>
public static class Peopling
{
    private const float KNOB_ABOVE_CHIN = 18, HAT_SIZE = 0.62f; // on a mannequin

    extension(ToyHolder holder)
    {
        /// <summary>Adds somebody: on the floor with their feet at that point; on a seat sitting, in a bed asleep.</summary>
        public Person Person(CastMember who, float x = 0, float y = 0)
        {
            var person = new Person(who);
            holder.Take(person.Toy, x, holder is Holder ? y : y - who.Kind.LegLength);
            return person;
        }

        /// <summary>Adds something to wear, by its foot; of a pair, both side by side.</summary>
        public void Clothing(Wearable wearable, float x = 0, float y = 0)
        {
            foreach ((int index, Wearable piece) in wearable.Pieces.Index())
            {
                Toy toy = piece.Make();
                float aside = (index - (wearable.Pieces.Count - 1) / 2f) * Board.FINGER;
                holder.Take(toy, x + aside, y + Board.Pixels(toy.Outline.Min.Y));
            }
        }
    }

    extension(Stage room)
    {
        /// <summary>Adds a spot, by the feet, to which one of those who wait behind the main menu comes at the first visit.</summary>
        public CharacterHolder Awaits(CastMember who, float x, float y)
        {
            var holder = room.Thing($"Place of {who.Name}", x, y - who.Kind.LegLength).AtDepth(y).Add<CharacterHolder>();
            holder.characterTag = who.Tag;
            return holder;
        }

        /// <summary>Adds a dummy of a woman's or a girl's size; what it accepts and gives up is set on the result.</summary>
        public CharacterMannequin Mannequin(BodyKind size, float x, float y, params Wearable[] wears)
        {
            Piece stand = room.Stand("Mannequin", x, y, shadow: 40);
            stand.Layer("Stand", size.Age < CharacterAge.Child ? Pictures.Shop.MannequinAdult : Pictures.Shop.MannequinChild, Depth.Stand);
            stand.Answers(Sounds.Tap.Wood);

            Piece hips = stand.Joint("Figure", 0, -size.LegLength);
            var figure = new Figure(hips, size, skin: null);
            Vector2 knob = Board.Offset(0, -size.TorsoHeight - KNOB_ABOVE_CHIN);
            figure.Keep(hips.WearingPlace("Hat", knob, Board.Box(0, -50, 200, 220), Depth.Hat, SocketTagValues.CHARACTER_HAT)).Scaled(HAT_SIZE);

            // It has neither a head nor hands.
            Rect speck = Board.Box(0, 0, 1, 1);
            figure.Keep(hips.WearingPlace("Wig", knob, speck, Depth.Wig, SocketTagValues.CHARACTER_WIG)).For(0);
            figure.Keep(hips.WearingPlace("Face", knob, speck, Depth.Glasses, SocketTagValues.CHARACTER_FACE)).For(0);
            foreach (Side side in Enum.GetValues<Side>()) figure[Figure.Hand(side)].For(0);

            var mannequin = hips.Add<CharacterMannequin>();
            (mannequin.characterData, mannequin.skinColor, mannequin.socketData) = (size, Color.White, figure.Sockets);
            figure.PutOn(wears);
            return mannequin;
        }
    }

    /// <summary>
    /// For the main menu's save scene, out of view: the strip and the holders find only people who have a file, and the first
    /// save writes theirs.
    /// </summary>
    internal static void AddThoseWhoWait()
    {
        Transform wings = Piece.Place("Those who wait").Thing("Out of view", -3000, Board.FLOOR_LINE).Transform;
        foreach (CastMember who in Cast.Spare.Append(Cast.Shopkeeper)) new Person(who).Toy.Transform.SetParent(wings, keepWorld: false);
    }
}
