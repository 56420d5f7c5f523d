namespace Content;

/// <summary>The order in which the parts of a person are drawn. Of two at one depth, the child is before its parent.</summary>
internal enum Depth
{
    HairBack = -200,
    Stand = 0,
    Leg = 10, LegUnderwear, TrouserLeg, Shoe = 14,
    Torso = 20, Underwear, TrouserTop = 24, Shirt = 26, OverShirt, Jacket,
    Arm = 40, Sleeve = 42, JacketSleeve = 44, Glove = 46, Neck = 48,
    Head = 100, Makeup = 104, Cheeks = 108, Nose = 110, Eyes = 114, Tears = 116, Brows = 118,
    Beard = 198, BeardShine, HairFront, HairShine, HairTies, MouthOuter, MouthInner,
    InMouth = 206, Wig = 208, Glasses = 210, Hat = 220, Held = 230,

    /// <summary>Nothing shows here: the socket in front is asked first, so a garment is worn rather than held.</summary>
    Dressing = 250,
}

internal static class Depths
{
    extension(Piece piece)
    {
        /// <summary>Adds a picture at that depth; without one, a renderer that waits for it.</summary>
        public Piece Layer(string name, Picture? picture, Depth depth, Color? tint = null)
        {
            Piece layer = picture is null ? piece.Joint(name) : piece.Put(picture).Named(name);
            var renderer = layer.Own<SpriteRenderer>();
            (renderer.SortingOrder, renderer.Color) = ((int)depth, tint ?? Color.White);
            return layer;
        }

        /// <summary>Adds a socket for one thing, which is drawn at that depth and makes room for the next.</summary>
        public Holder WearingPlace(string name, Vector2 at, Rect zone, Depth depth, SocketTag? tag)
        {
            Piece point = piece.Thing($"{name} Socket").MovedTo(at);
            point.Own<SortingGroup>().SortingOrder = (int)depth;
            return new Holder(point, zone, tag).Swapping().Sounding(Sounds.Handle.Dress);
        }

        /// <param name="point">In units from its parent.</param>
        public Piece MovedTo(Vector2 point)
        {
            piece.Transform.LocalXY = point;
            return piece;
        }

        public SpriteRenderer Renderer => piece.Own<SpriteRenderer>();
    }
}
