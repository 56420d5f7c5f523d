namespace Content;

/// <summary>Makes toys tilt or sound while they are held over somebody, as a comb over hair.</summary>
public static class Tilting
{
    private const float TILT_SECONDS = 0.25f;

    extension(Toy toy)
    {
        /// <summary>
        /// Makes the toy tilt clockwise and sound while it is held over a socket with this tag. The socket doesn't take the toy.
        /// </summary>
        /// <param name="at">The point of the toy that is moved onto the socket, in pixels from its pivot while it is upright.</param>
        public DraggableActionTransformRotation TiltsAt(
            SocketTag? tag, float degrees, SoundAsset? sound = null, (float X, float Y)? at = null)
        {
            toy.NoticedBy(tag);
            if (at is var (x, y))
            {
                Vector2 point = Tilted(Board.Offset(x, y), -degrees);
                toy.FitsInto(new SocketHandlerTagData(tag) { hoverOnly = true }.With(Effect.SnapOverride, -point.X, -point.Y));
            }
            if (sound is not null) toy.SoundsAt(tag, sound);

            DraggableActionTransformRotation tilt = toy.WhileAt<DraggableActionTransformRotation>(tag);
            tilt.rotation.rotation = degrees;
            tilt.property = new ActionBasicProperty { duration = TILT_SECONDS, inEase = EaseType.BackOut, outEase = EaseType.BackOut };

            // The toy has to be upright before a save, since it would not go on turning back after a load.
            toy.Root.BeforeSave().Event.WireCall(() => tilt.Halt(finish: true));
            return tilt;
        }

        /// <summary>Makes the toy sound while it is held over a socket with this tag.</summary>
        internal DraggableActionAudioControl SoundsAt(SocketTag? tag, SoundAsset sound)
        {
            DraggableActionAudioControl player = toy.WhileAt<DraggableActionAudioControl>(tag);
            player.control = new() { clip = sound };
            return player;
        }

        private T WhileAt<T>(SocketTag? tag) where T : DraggableActionBase, new()
        {
            T action = toy.Root.Add<T>();
            action.triggerType = TriggerType.SocketEnterExit;
            action.triggeringSocketTags = [tag!];
            action.updateOnStart = false;
            return action;
        }
    }

    /// <summary>Returns where a point is after a toy has turned counter-clockwise about its pivot.</summary>
    internal static Vector2 Tilted(Vector2 point, float degrees) =>
        Vector2.Transform(point, Matrix3x2.CreateRotation(float.DegreesToRadians(degrees)));
}
