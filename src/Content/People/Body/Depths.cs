namespace Content;

/// <summary>Adds the parts of a person, each at its <see cref="Depth"/>.</summary>
internal static class Depths
{
    extension(Piece piece)
    {
        /// <summary>Adds a picture at that depth; without one, a renderer that waits for it.</summary>
        public Piece Layer(string name, Picture? picture, Depth depth, Color? tint = null)
        {
            Piece layer = picture is null ? piece.Joint(name) : piece.Put(picture).Named(name);
            SpriteRenderer renderer = layer.Renderer;
            renderer.SortingOrder = (int)depth;
            renderer.Color = tint ?? Color.White;
            return layer;
        }

        /// <summary>Adds a socket for one thing, which is drawn at that depth and makes room for the next.</summary>
        public Holder WearingPlace(string name, Vector2 at, Rect zone, Depth depth, SocketTag? tag)
        {
            Piece point = piece.Thing($"{name} Socket").MovedTo(at);
            point.GetOrAdd<SortingGroup>().SortingOrder = (int)depth;
            return new Holder(point, zone, tag).Swapping().Sounding(Sounds.Handle.Dress);
        }
    }
}
