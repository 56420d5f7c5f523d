namespace Content;

/// <summary>Adds pictures and sockets to a person's body, each at its <see cref="Depth"/>.</summary>
internal static class BodyLayers
{
    extension(Piece piece)
    {
        /// <summary>Adds a picture to a part of the body.</summary>
        /// <param name="picture">Null if the picture is chosen later, as that of the eyes is by the mood.</param>
        /// <param name="tint">The colour of a picture that is drawn in white. By default, a picture keeps its colours.</param>
        /// <returns>The new picture.</returns>
        public Piece AddLayer(string name, Picture? picture, Depth depth, Color? tint = null)
        {
            Piece layer = picture is null ? piece.AddPivot(name) : piece.Put(picture).Named(name);
            SpriteRenderer renderer = layer.Renderer;
            renderer.SortingOrder = (int)depth;
            renderer.Color = tint ?? Color.White;
            return layer;
        }

        /// <summary>Adds a socket that holds or wears one thing. A new thing replaces the one that is there.</summary>
        /// <param name="at">Where the thing sits, in units from the part's pivot.</param>
        /// <param name="zone">The box in which the socket notices things, in units from that point.</param>
        /// <param name="depth">The depth at which the thing is drawn.</param>
        /// <param name="tag">The socket takes things with this tag.</param>
        public Holder AddBodySocket(string name, Vector2 at, Rect zone, Depth depth, SocketTag? tag)
        {
            Piece point = piece.AddGroup($"{name} Socket").MovedTo(at);
            point.GetOrAdd<SortingGroup>().SortingOrder = (int)depth;
            return new Holder(point, zone, tag).DropsOldestWhenFull().ReceivesWithSound(Sounds.Handling.Dress);
        }
    }
}
