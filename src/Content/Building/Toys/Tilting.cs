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
        /// <param name="sound">Null for a toy that tilts silently.</param>
        /// <param name="at">
        /// The point of the toy that is moved onto the socket, in pixels from its pivot while it is upright. By default, the toy stays
        /// under the finger.
        /// </param>
        public DraggableActionTransformRotation TiltsAt(
            SocketTag? tag, float degrees, SoundAsset? sound = null, (float X, float Y)? at = null)
        {
            toy.NoticedBy(tag);
            if (at is { } point) toy.MeetsSocketWith(Board.Offset(point.X, point.Y), tag, degrees);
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

        /// <summary>
        /// Lets the toy slip onto sockets with this tag while it is held over them, so that one of its points lies on the socket.
        /// </summary>
        /// <param name="point">The point, in units from the pivot of the upright toy.</param>
        /// <param name="tilt">Degrees by which the toy is then tilted clockwise.</param>
        internal Toy MeetsSocketWith(Vector2 point, SocketTag? tag, float tilt = 0)
        {
            Vector2 pivotToPoint = point.TurnedClockwise(tilt);
            return toy.FitsInto(new SocketHandlerTagData(tag) { hoverOnly = true }
                .With(Effect.SnapOverride, -pivotToPoint.X, -pivotToPoint.Y)); // where the pivot is, from the socket
        }

        /// <summary>Adds an action that runs while the toy is held over a socket with this tag.</summary>
        private T WhileAt<T>(SocketTag? tag) where T : DraggableActionBase, new()
        {
            T action = toy.Root.Add<T>();
            action.triggerType = TriggerType.SocketEnterExit;
            action.triggeringSocketTags = [tag!];
            action.updateOnStart = false; // after a load, no finger holds the toy
            return action;
        }
    }

    /// <summary>Returns where a point of a toy is after the toy has turned about its pivot.</summary>
    internal static Vector2 TurnedClockwise(this Vector2 point, float degrees) =>
        Vector2.Transform(point, Matrix3x2.CreateRotation(float.DegreesToRadians(-degrees)));
}
