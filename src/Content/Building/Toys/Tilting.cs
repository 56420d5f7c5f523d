namespace Content;

/// <summary>Toys that are used on somebody by being held there.</summary>
public static class Tilting
{
    private const float SECONDS = 0.25f;

    extension(Toy toy)
    {
        /// <summary>While it is held over a socket of that tag, which never takes it, it tilts clockwise and sounds.</summary>
        /// <param name="at">The part of it that is used there, in pixels from its pivot while it is upright.</param>
        public DraggableActionTransformRotation TiltsAt(
            SocketTag? tag, float degrees, SoundAsset? sound = null, (float X, float Y)? at = null)
        {
            toy.HoversOver(tag);
            if (at is var (x, y))
            {
                Vector2 used = Tilted(Board.Offset(x, y), -degrees);
                toy.Tagged(new SocketHandlerTagData(tag) { hoverOnly = true }.With(Effect.SnapOverride, -used.X, -used.Y));
            }
            if (sound is not null) toy.SoundsAt(tag, sound);

            DraggableActionTransformRotation tilt = toy.WhileAt<DraggableActionTransformRotation>(tag);
            tilt.rotation.rotation = degrees;
            tilt.property = new ActionBasicProperty { duration = SECONDS, inEase = EaseType.BackOut, outEase = EaseType.BackOut };

            // A load does not take up a turn back, so it is finished before a save.
            toy.Root.BeforeSave().Event.WireCall(() => tilt.Halt(finish: true));
            return tilt;
        }

        /// <summary>While it is held over a socket of that tag, it sounds.</summary>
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

    /// <summary>Where a point of a toy is once that is tilted to the left.</summary>
    internal static Vector2 Tilted(Vector2 point, float degrees) =>
        Vector2.Transform(point, Matrix3x2.CreateRotation(float.DegreesToRadians(degrees)));
}
