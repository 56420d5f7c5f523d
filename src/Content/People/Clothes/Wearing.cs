using static SocketTagValues;

namespace Content;

/// <summary>
/// Lets people, mannequins, dolls and snowmen wear a toy that wasn't drawn as clothing, such as a flower in the hair. The toy changes its
/// size when it is put on: widths are pixels on the wearer, whose head is 138 pixels wide.
/// </summary>
public static class Wearing
{
    // Distances from the sockets of a body, in pixels. The hat's socket is on the upper part of the head, and that of glasses is between
    // the eyes.
    private const float BRIM_BELOW_HAT_SOCKET = 7;
    private const float CROWN_ABOVE_HAT_SOCKET = 48; // the top of the head, on which birds sit
    private const float EAR_BESIDE_HAT_SOCKET = 46;
    private const float EAR_ABOVE_HAT_SOCKET = 8;
    private const float CHEEK_BESIDE_EYES = 44;
    private const float CHEEK_BELOW_EYES = 20;
    private const float EYE_BESIDE_MIDDLE = 20;
    private const float NECKLINE_ABOVE_NECK_SOCKET = 6;
    private const float FINGERS_BELOW_WRIST = 8;

    extension(Toy toy)
    {
        /// <summary>Lets people wear the toy as a hat, under which the hair lies flat.</summary>
        /// <param name="higher">How much higher on the head than other hats it sits, in pixels.</param>
        public Toy WornAsHat(float width, float higher = 0) => toy.WornOnHair(width, higher).PressesHairFlat();

        /// <summary>Lets people wear the toy like a crown or a bow, under which the hair stays as it is.</summary>
        /// <inheritdoc cref="WornAsHat"/>
        public Toy WornOnHair(float width, float higher = 0)
        {
            float size = toy.SizeFor(width);
            return toy.WornAt(CHARACTER_HAT, size, toy.ShiftOntoHead(size, higher));
        }

        /// <summary>Lets a bird sit on the head of somebody who wears no hat.</summary>
        /// <param name="feet">How far above the toy's pivot its feet are, in units.</param>
        public Toy PerchesOnHeads(float feet = 0)
        {
            float height = Board.Units(CROWN_ABOVE_HAT_SOCKET) - feet;
            return toy.FitsInto(new SocketHandlerTagData(CHARACTER_HAT).With(Effect.Offset, 0, height));
        }

        /// <summary>
        /// Lets people tuck a flower, a shell or another pretty thing into their hair, above an ear. Animals have no hair, and wear it on
        /// the top of the head. There it is as wide as a person's head, because otherwise it would be too small to be seen.
        /// </summary>
        public Toy WornInTheHair(float width = 46)
        {
            float size = toy.SizeFor(width);
            Vector2 ear = Board.Offset(EAR_BESIDE_HAT_SOCKET, -EAR_ABOVE_HAT_SOCKET);
            return toy.WornAt(CHARACTER_HAT, size, toy.ShiftMiddleTo(ear, size)).WornOnAnimals();
        }

        /// <summary>Lets people wear a plaster on a cheek. They never hold it in a hand.</summary>
        public Toy WornOnACheek(float width)
        {
            float size = toy.SizeFor(width);
            Vector2 cheek = Board.Offset(CHEEK_BESIDE_EYES, CHEEK_BELOW_EYES);
            return toy.KeptOutOf(Figure.HandTags).WornAt(CHARACTER_FACE, size, toy.ShiftMiddleTo(cheek, size));
        }

        /// <summary>Lets people look through the toy with both eyes, as through binoculars.</summary>
        public Toy WornOverTheEyes(float width)
        {
            float size = toy.SizeFor(width);
            return toy.WornAt(CHARACTER_FACE, size, -toy.Outline.Center * size);
        }

        /// <summary>Lets people look with one eye into the left end of the toy, as into a spyglass.</summary>
        public Toy WornOverAnEye(float width)
        {
            float size = toy.SizeFor(width);
            var leftEnd = new Vector2(toy.Outline.Min.X, toy.Outline.Center.Y);
            return toy.WornAt(CHARACTER_FACE, size, Board.Offset(EYE_BESIDE_MIDDLE, 0) - leftEnd * size);
        }

        /// <summary>Lets people wear the toy like a necklace: it hangs down from the neck.</summary>
        public Toy WornRoundTheNeck(float width)
        {
            float size = toy.SizeFor(width);
            float top = toy.Outline.Max.Y * size;
            return toy.WornAt(CHARACTER_NECK, size, new Vector2(0, Board.Units(NECKLINE_ABOVE_NECK_SOCKET) - top));
        }

        /// <summary>Lets people wear the toy like a bracelet, on either arm.</summary>
        /// <param name="higher">How far above the wrist it sits, in pixels.</param>
        public Toy WornRoundAnArm(float width, float higher = 0)
        {
            float size = toy.SizeFor(width);
            Vector2 shift = toy.ShiftMiddleTo(Board.Offset(0, -higher), size);
            return toy.WornAt(CHARACTER_GLOVE_RIGHT, size, shift).WornAt(CHARACTER_GLOVE_LEFT, size, shift);
        }

        /// <summary>Lets people wear the toy as a ring, on either hand.</summary>
        public Toy WornOnAFinger(float width) => toy.WornRoundAnArm(width, higher: -FINGERS_BELOW_WRIST);

        /// <summary>
        /// Lets the toy go into one socket of a body, and hang on hooks. Hands take it only if that socket is on the head. What is worn on
        /// a foot can be washed, and what is worn as a hat is shown on the head before the finger lets it go.
        /// </summary>
        /// <param name="place">The tag of the socket.</param>
        /// <param name="size">The size while it is worn: 2 is twice as large as elsewhere.</param>
        /// <param name="shift">Where the toy's pivot is then, in units from the socket.</param>
        internal Toy WornAt(SocketTag? place, float size = 1, Vector2 shift = default)
        {
            toy.HangsOnHooks().FitsInto(
                new SocketHandlerTagData(place).With(Effect.Scale, size, size).With(Effect.Offset, shift.X, shift.Y));

            // Hands are near all sockets but those of the head, and would take the toy before it can be put on.
            bool isOnHead = place == CHARACTER_HAT || place == CHARACTER_WIG || place == CHARACTER_FACE;
            if (!isOnHead) toy.KeptOutOf(Figure.HandTags);

            bool isOnFoot = place == CHARACTER_SHOE_LEFT || place == CHARACTER_SHOE_RIGHT;
            if (isOnFoot) toy.Washable().WornAtDepth(Depth.Shoe);

            if (place == CHARACTER_HAT) toy.Previews(place);
            return toy;
        }

        /// <summary>
        /// Sets the depth at which a shoe or a sock is drawn among the clothes of its wearer. Particles that it has by now, such as
        /// twinkles, are drawn in front of the wearer.
        /// </summary>
        internal Toy WornAtDepth(Depth depth)
        {
            toy.Look.GetOrAdd<SortingGroup>().SortingOrder = (int)depth;
            foreach (ParticleSystemEntity particles in toy.Transform.GetComponentsBelow<ParticleSystemEntity>(includeInactive: true))
                particles.GetComponent<SortingGroup>()?.SetInteractiveSortingLayer();
            return toy;
        }

        internal Toy PressesHairFlat() => toy.Affects([CHARACTER_HAT], DraggableCharacterEffects.EffectType.SetSafeHair);

        /// <summary>Lets animals without hair wear the toy on the top of the head.</summary>
        private Toy WornOnAnimals()
        {
            float size = toy.SizeFor(Headwear.PERSONS_HEAD_WIDTH);
            Vector2 shift = toy.ShiftOntoHead(size);
            return toy.FitsInto(
                new SocketHandlerTagData(Tags.HeadWithoutHair).With(Effect.Scale, size, size).With(Effect.Offset, shift.X, shift.Y));
        }

        /// <summary>Returns where the pivot of a toy is, in units from the hat's socket, while the toy stands on a head.</summary>
        private Vector2 ShiftOntoHead(float size, float higher = 0) =>
            new(0, Board.Units(higher - BRIM_BELOW_HAT_SOCKET) - toy.Outline.Min.Y * size);

        /// <summary>Returns where the pivot of a toy has to be for its middle to be at a point.</summary>
        private Vector2 ShiftMiddleTo(Vector2 point, float size) => point - toy.Outline.Center * size;

        /// <summary>Returns by how much a toy has to grow to be this many pixels wide.</summary>
        private float SizeFor(float width) => Board.Units(width) / toy.Outline.Width;
    }
}
