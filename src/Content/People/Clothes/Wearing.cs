using static SocketTagValues;

namespace Content;

/// <summary>
/// Has people, mannequins, dolls and snowmen wear a toy. For one that is not drawn as clothing, say how many pixels wide it is when
/// worn: a head is 138 wide.
/// </summary>
public static class Wearing
{
    // Pixels that it reaches below a hat's place, and above the neck's.
    private const float BRIM = 7;
    private const float NECKLINE = 6;
    // Pixels from between the eyes.
    private const float CHEEK_X = 44;
    private const float CHEEK_Y = 20;
    // Pixels; above a hat's place.
    private const float EYE_X = 20;
    private const float CROWN = 48;
    private const float FINGERS = 8; // pixels below the wrist
    // Pixels from a hat's place, to the side and above it.
    private const float TEMPLE_X = 46;
    private const float TEMPLE_Y = 8;

    extension(Toy toy)
    {
        /// <summary>A hat: the hair lies flat below it.</summary>
        /// <param name="higher">In pixels, for what sits further up on the head.</param>
        public Toy WornAsHat(float width, float higher = 0) => toy.WornOnHair(width, higher).PressesHairFlat();

        /// <summary>A crown or a bow: the hair stays as it is.</summary>
        /// <inheritdoc cref="WornAsHat"/>
        public Toy WornOnHair(float width, float higher = 0)
        {
            float size = toy.SizeFor(width);
            return toy.WornAt(CHARACTER_HAT, size, toy.WayOntoHead(size, higher));
        }

        /// <summary>A bird: it sits on a head, unless there is a hat.</summary>
        /// <param name="feet">How far above its pivot, in units.</param>
        public Toy PerchesOnHeads(float feet = 0) =>
            toy.Tagged(new SocketHandlerTagData(CHARACTER_HAT).With(Effect.Offset, 0, Board.Units(CROWN) - feet));

        /// <summary>
        /// A flower, a shell or whatever else is pretty: it is tucked into the hair, above an ear. Animals have it on their head, as wide as
        /// that. Above an ear it would be too small to be seen.
        /// </summary>
        public Toy WornInTheHair(float width = 46)
        {
            float size = toy.SizeFor(width);
            float sizeOnAnimals = toy.SizeFor(Headwear.PERSONS_HEAD_WIDTH);
            Vector2 wayOntoAnimals = toy.WayOntoHead(sizeOnAnimals);
            return toy.WornAt(CHARACTER_HAT, size, Board.Offset(TEMPLE_X, -TEMPLE_Y) - toy.Outline.Center * size)
                .Tagged(new SocketHandlerTagData(Tags.HeadWithoutHair)
                    .With(Effect.Scale, sizeOnAnimals, sizeOnAnimals).With(Effect.Offset, wayOntoAnimals.X, wayOntoAnimals.Y));
        }

        /// <summary>A plaster. Nobody just holds it, also if it is meant for a knee.</summary>
        public Toy WornOnACheek(float width)
        {
            float size = toy.SizeFor(width);
            return toy.Untagged(Figure.HandTags)
                .WornAt(CHARACTER_FACE, size, Board.Offset(CHEEK_X, CHEEK_Y) - toy.Outline.Center * size);
        }

        /// <summary>Binoculars.</summary>
        public Toy WornOverTheEyes(float width)
        {
            float size = toy.SizeFor(width);
            return toy.WornAt(CHARACTER_FACE, size, -toy.Outline.Center * size);
        }

        /// <summary>A spyglass, whose left end one looks into.</summary>
        public Toy WornOverAnEye(float width)
        {
            float size = toy.SizeFor(width);
            return toy.WornAt(CHARACTER_FACE, size, Board.Offset(EYE_X, 0) - new Vector2(toy.Outline.Min.X, toy.Outline.Center.Y) * size);
        }

        /// <summary>A necklace, or whatever else hangs down from the neck.</summary>
        public Toy WornRoundTheNeck(float width)
        {
            float size = toy.SizeFor(width);
            return toy.WornAt(CHARACTER_NECK, size, new Vector2(0, Board.Units(NECKLINE) - toy.Outline.Max.Y * size));
        }

        /// <summary>A band for either arm.</summary>
        /// <param name="higher">In pixels, above the wrist.</param>
        public Toy WornRoundAnArm(float width, float higher = 0)
        {
            float size = toy.SizeFor(width);
            Vector2 shift = Board.Offset(0, -higher) - toy.Outline.Center * size;
            return toy.WornAt(CHARACTER_GLOVE_RIGHT, size, shift).WornAt(CHARACTER_GLOVE_LEFT, size, shift);
        }

        /// <summary>A ring, on either hand.</summary>
        public Toy WornOnAFinger(float width) => toy.WornRoundAnArm(width, higher: -FINGERS);

        /// <summary>It is worn in such a place, so many times as large as it lies about, and hangs on hooks.</summary>
        /// <param name="shift">Of its pivot, in units from there.</param>
        internal Toy WornAt(SocketTag? place, float size = 1, Vector2 shift = default)
        {
            toy.Hangs().Tagged(
                new SocketHandlerTagData(place).With(Effect.Scale, size, size).With(Effect.Offset, shift.X, shift.Y));
            bool isOnHead = place == CHARACTER_HAT || place == CHARACTER_WIG || place == CHARACTER_FACE;
            if (!isOnHead) toy.Untagged(Figure.HandTags); // they are near, and would snatch it
            if (place == CHARACTER_SHOE_LEFT || place == CHARACTER_SHOE_RIGHT) toy.Washable().WornAtDepth(Depth.Shoe);
            return place == CHARACTER_HAT ? toy.Previews(place) : toy;
        }

        /// <summary>On a foot it is drawn at that depth among the wearer's parts, and what it puffs by now in front of them.</summary>
        internal Toy WornAtDepth(Depth depth)
        {
            toy.Look.GetOrAdd<SortingGroup>().SortingOrder = (int)depth;
            foreach (ParticleSystemEntity puff in toy.Transform.GetComponentsBelow<ParticleSystemEntity>(includeInactive: true))
                puff.GetComponent<SortingGroup>()?.SetInteractiveSortingLayer();
            return toy;
        }

        internal Toy PressesHairFlat() => toy.Affects([CHARACTER_HAT], DraggableCharacterEffects.EffectType.SetSafeHair);

        /// <summary>The way from a hat's place to the pivot of a toy of that size that stands on the head.</summary>
        private Vector2 WayOntoHead(float size, float higher = 0) =>
            new(0, Board.Units(higher - BRIM) - toy.Outline.Min.Y * size);

        private float SizeFor(float width) => Board.Units(width) / toy.Outline.Width;
    }
}
