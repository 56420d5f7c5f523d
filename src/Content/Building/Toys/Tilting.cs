namespace Content;

/// <summary>Toys that are used on somebody by being held there.</summary>
public static class Tilting
{
    private const float SECONDS = 0.25f;

    extension(Toy toy)
    {
        /// <summary>While it is held over a socket of that tag, which never takes it, it tilts clockwise and sounds.</summary>
        public DraggableActionTransformRotation TiltsAt(SocketTag? tag, float degrees, SoundAsset? sound = null)
        {
            toy.HoversOver(tag);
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
            (action.triggerType, action.triggeringSocketTags) = (TriggerType.SocketEnterExit, [tag!]);
            action.updateOnStart = false;
            return action;
        }
    }
}
