using Framework.Actions;

namespace Content;

/// <summary>What a toy does while it is held at somebody's mouth, by itself or on a tray.</summary>
public static class Tasting
{
    private const float SIP_DEGREES = -38, NIBBLE_DEGREES = 14, SECONDS = 0.25f;

    extension(Toy toy)
    {
        /// <summary>It is food, and is munched.</summary>
        public Toy Tasty() => toy.Tagged(SocketTagValues.CONSUME_FOOD).AtAMouth(Sounds.Food.Munch[0], NIBBLE_DEGREES);

        /// <summary>It tilts, and is slurped.</summary>
        public Toy Sipped() => toy.AtAMouth(Sounds.Food.Slurp, SIP_DEGREES);

        private Toy AtAMouth(SoundAsset sound, float degrees)
        {
            var tilt = toy.WhileAtAMouth<DraggableActionTransformRotation>();
            tilt.rotation.rotation = degrees;
            tilt.property = new ActionBasicProperty { duration = SECONDS, inEase = EaseType.BackOut, outEase = EaseType.BackOut };
            toy.WhileAtAMouth<DraggableActionAudioControl>().control = new() { clip = sound };
            return toy.Tagged(new SocketHandlerTagData(SocketTagValues.CHARACTER_MOUTH) { hoverOnly = true });
        }

        private T WhileAtAMouth<T>() where T : DraggableActionBase, new()
        {
            T action = toy.Root.Add<T>();
            (action.triggerType, action.triggeringSocketTags) = (TriggerType.SocketEnterExit, [SocketTagValues.CHARACTER_MOUTH!]);
            action.updateOnStart = false;
            return action;
        }
    }

    /// <summary>Adds something to eat, of one picture.</summary>
    public static Toy Food(this ToyHolder holder, Picture picture, float x = 0, float high = 0) =>
        holder.Toy(picture, Stuff.Food, x, high: high).Tasty();
}
