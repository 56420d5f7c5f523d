using static Framework.Extensions.DraggableCharacterEffects;

namespace Content;

/// <summary>Lets toys do something when somebody gets them, and sets how people hold them.</summary>
public static class OwnerReactions
{
    extension(Toy toy)
    {
        /// <summary>
        /// Somebody gets the toy: into a hand, or onto their body. If this is called several times on one toy, only the first moment that
        /// fits the person happens.
        /// </summary>
        /// <param name="age">The age that the person must have, or null for anybody.</param>
        public Moment GivenTo(CharacterAge? age)
        {
            CharacterContextualObject reactions = toy.Root.GetOrAdd<CharacterContextualObject>();
            var received = new FrameworkEvent();
            var module = new CharacterContextualObject.Module { useAge = age.HasValue, age = age ?? default, SocketReceived = received };
            reactions.modules = [.. reactions.modules, module];
            return toy.When(received);
        }

        /// <summary>
        /// Makes people use the toy as soon as they get it, as if it was tapped: they play a violin, or take a photograph.
        /// </summary>
        public Toy UsedWhenGiven()
        {
            toy.GivenTo(age: null).Does(toy.Draggable.SimulateTap);
            return toy;
        }

        /// <summary>
        /// Sets where people hold the toy, in pixels from its pivot. If that point isn't in the middle, the toy is mirrored in one of the
        /// hands, so that its longer end always points away from the body.
        /// </summary>
        public Toy GrippedAt(float x, float y)
        {
            bool canBeMirrored = toy.Transform.GetComponentBelow<Socket>() is null; // what lies in a toy would be mirrored with the toy
            return toy.FitsInto([.. Enum.GetValues<Side>().Select(GripOf)]);

            SocketHandlerTagData GripOf(Side side)
            {
                // The toy's pivot is always further from the body than the hand. On a side where the toy as drawn would have it nearer, the
                // toy is mirrored. One that can't be mirrored is held as far on the other side of its pivot instead.
                int outwards = (int)side;
                bool isPivotNearer = x * outwards > 0;
                bool isMirrored = canBeMirrored && isPivotNearer;
                float fromHandToPivot = MathF.Abs(x) * outwards;
                return new SocketHandlerTagData(Figure.HandTag(side))
                    .With(Effect.Offset, Board.Units(fromHandToPivot), Board.Units(y))
                    .With(Effect.Scale, isMirrored ? -1 : 1, 1);
            }
        }

        /// <summary>Makes the toy do something to its owner while it is in one of these sockets of theirs.</summary>
        /// <param name="sockets">The tags of the sockets.</param>
        public Toy Affects(SocketTag?[] sockets, params EffectType[] effects)
        {
            DraggableCharacterEffects reaction = toy.Root.Add<DraggableCharacterEffects>();
            reaction.triggerType = DraggableCharacterEffects.TriggerType.OnReceived;
            reaction.triggeringTags = [.. sockets.OfType<SocketTag>()];
            reaction.effectModules = [.. effects.Select(effect => new EffectModule
            {
                effectType = effect,

                // Lasting effects begin anew when the toy is switched on, as after a load. A hand drops what it has only once.
                triggerAlsoOnEnable = effect is not (EffectType.DiscardLeftHand or EffectType.DiscardRightHand),
            })];
            return toy;
        }
    }
}
