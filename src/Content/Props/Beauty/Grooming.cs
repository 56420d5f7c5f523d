using System.Linq.Expressions;
using Where = Framework.Extensions.DynamicGetComponent.GetComponentInType;

namespace Content.Beauty;

/// <summary>
/// Gives toys the power to change how people look: combs, scissors, dyes, shampoo, make-up and magic wands. When such a toy is held at a
/// person for a moment, it tilts, and then it does its work. If it is only carried past them, nothing happens.
/// </summary>
/// <remarks>
/// The person is known only when the toy is held at them. So variables such as "hair" and "face" are finders, which supply that part of the
/// person at the moment of the call.
/// </remarks>
public static class Grooming
{
    // Degrees, clockwise.
    private const float COMBING_TILT = 24;
    private const float POURING_TILT = -115;
    private const float DABBING_TILT = -35;

    private const float SECONDS_TO_WORK = 0.6f;

    extension(Toy toy)
    {
        /// <summary>Makes the toy a comb or a brush, which gives hair the next of the styles that are made by combing.</summary>
        public Toy Combs() => toy.Styles(Sounds.House.Scrub, Hairdos.Combed);

        /// <summary>Makes the toy give hair the next of some styles. It also tickles animals.</summary>
        /// <param name="styles">One of the lists in <see cref="Hairdos"/>.</param>
        public Toy Styles(SoundAsset sound, Asset<GameObject> styles)
        {
            DynamicGetComponent hair = toy.Finds<CharacterHair>();
            return toy.SoundsWhenTapped(sound).Tickles().UsedAt(SocketTagValues.CHARACTER_WIG, COMBING_TILT, sound, Puff.Sparkles, hair,
                () => hair.Supplied<CharacterHair>().ChangeStyle(styles));
        }

        /// <summary>Makes the toy shave off beards. It cuts the hair of people who have no beard.</summary>
        public Toy Shaves(SoundAsset sound)
        {
            DynamicGetComponent hair = toy.Finds<CharacterHair>();
            Asset<GameObject> styles = Hairdos.Cut; // for people without a beard
            return toy.SoundsWhenTapped(sound).UsedAt(SocketTagValues.CHARACTER_WIG, COMBING_TILT, sound, Puff.Bubbles, hair,
                () => hair.Supplied<CharacterHair>().Shave(styles));
        }

        /// <summary>Makes the toy a cream or a scent that is rubbed into faces and bodies. It changes nothing.</summary>
        public Toy RubsIn(SoundAsset sound, Puff puff)
        {
            DraggableActionTransformRotation tilt = toy.TiltsAt(SocketTagValues.CHARACTER_MOUTH, DABBING_TILT, sound);
            toy.HasTilted(tilt).Puffs(puff);
            toy.Handler.allowSnapPreview = false; // the toy stays under the finger
            return toy.WorksOnBodies(tilt, sound);
        }

        /// <summary>Makes the toy a towel that rubs bodies dry.</summary>
        public Toy RubsDry()
        {
            DraggableActionTransformRotation tilt = toy.TiltsAt(SocketTagValues.CHARACTER_OUTFIT, DABBING_TILT, Sounds.Tap.Rustle);
            toy.HasTilted(tilt).Puffs(Puff.Drops);
            return toy;
        }

        /// <summary>Makes people laugh when the toy is held at their face.</summary>
        public Toy MakesLaugh() => toy.MakesLaugh(SocketTagValues.CHARACTER_MOUTH, Sounds.Tap.Soft, Puff.Hearts);

        /// <summary>Makes the toy burst on heads, as a snowball does. People laugh at that.</summary>
        public Toy BurstsOnHeads(SoundAsset sound, Puff puff) => toy.MakesLaugh(SocketTagValues.CHARACTER_WIG, sound, puff);

        private Toy MakesLaugh(SocketTag? at, SoundAsset sound, Puff puff)
        {
            DynamicGetComponent face = toy.Finds<CharacterFace>();
            return toy.UsedAt(at, DABBING_TILT, sound, puff, face,
                () => face.Supplied<CharacterFace>().ChangeEmotion(CharacterEmotionType.Laugh, silent: false));
        }

        /// <summary>
        /// Makes the toy a magic wand. A person at whom it is held looks surprised, has hair of this colour from then on, and is under a
        /// spell for a while. A person who gets the wand into a hand is under the spell, too. Over a magic hat or a present, the wand
        /// brings out the animal inside.
        /// </summary>
        public Toy Enchants(SpecialSeeds.SpecialEffects spell, Color colour)
        {
            DataHolderColor hairColour = toy.Look.AddGroup("Charge").Add<DataHolderColor>();
            hairColour.values = [colour];
            return toy.Enchants(spell, hairColour);
        }

        /// <summary>Makes the toy a magic wand whose colour can change.</summary>
        /// <param name="hairColour">Holds the colour that the wand gives to hair next.</param>
        public Toy Enchants(SpecialSeeds.SpecialEffects spell, DataHolderColor hairColour)
        {
            DynamicGetComponent face = toy.Finds<CharacterFace>();
            DynamicGetComponent hair = toy.Finds<CharacterHair>();
            DynamicGetComponent head = toy.Finds<Transform>();
            toy.Tickles().NoticedBy(Tags.Magic).UsedAt(
                SocketTagValues.CHARACTER_WIG, DABBING_TILT, Sounds.Magic.Appear, Puff.Sparkles, face,
                () => face.Supplied<CharacterFace>().ChangeEmotion(CharacterEmotionType.Wonder, silent: false));

            SpecialSeeds magic = toy.Root.Add<SpecialSeeds>();
            magic.effect = spell;
            magic.tintColor = hairColour.values[0];

            // Whoever reads the colour from its holder dyes the hair, by this.
            hairColour.WireRequested(colour => hair.Supplied<CharacterHair>().SetColor(colour, 0));

            // UsedAt has added this action, and its event.
            DraggableActionTransformRotation tilt = toy.GameObject.GetRequiredComponent<DraggableActionTransformRotation>();
            FrameworkEvent tilted = tilt.rotation.ExecuteEnded!;
            return toy
                .Changes(tilt, tilted, hair, () => hairColour.GetValue()) // dyes the hair
                .Changes(tilt, tilted, head, () => magic.AddEffectToCharacter(head.Supplied<Transform>()));
        }

        /// <summary>Makes the toy a bottle that dyes hair.</summary>
        public Toy Dyes(Color color)
        {
            DynamicGetComponent hair = toy.Finds<CharacterHair>();
            return toy.UsedAt(SocketTagValues.CHARACTER_WIG, POURING_TILT, Sounds.Water.Squirt, Puff.Sparkles, hair,
                () => hair.Supplied<CharacterHair>().SetColor(color, 0));
        }

        /// <summary>Makes the toy wash dye out of hair.</summary>
        public Toy WashesHair()
        {
            DynamicGetComponent hair = toy.Finds<CharacterHair>();
            return toy.UsedAt(SocketTagValues.CHARACTER_WIG, DABBING_TILT, Sounds.Water.Squirt, Puff.Bubbles, hair,
                () => hair.Supplied<CharacterHair>().ResetColor());
        }

        /// <summary>Makes a bottle of shampoo wash dye out of hair.</summary>
        /// <param name="bottle">The component that tilts the bottle and makes foam.</param>
        public Toy WashesHair(Shampoo bottle)
        {
            bottle.rotationDuration = SECONDS_TO_WORK;
            DynamicGetComponent hair = toy.NoticedBy(SocketTagValues.CHARACTER_WIG).Finds<CharacterHair>();
            toy.Handler.allowSnapPreview = false;
            return toy.Changes(
                toy.SoundsAt(SocketTagValues.CHARACTER_WIG, Sounds.Water.Squirt), bottle.animationEnd, hair,
                () => hair.Supplied<CharacterHair>().ResetColor());
        }

        /// <summary>Makes the toy a lipstick.</summary>
        public Toy PaintsLips(Color color)
        {
            DynamicGetComponent face = toy.Finds<CharacterFace>();
            return toy.UsedAt(SocketTagValues.CHARACTER_MOUTH, DABBING_TILT, Sounds.Body.Kiss, Puff.Hearts, face,
                () => face.Supplied<CharacterFace>().SetMouthColor(color));
        }

        /// <summary>Makes the toy paint people's cheeks.</summary>
        public Toy PaintsCheeks(Color color)
        {
            DynamicGetComponent face = toy.Finds<CharacterFace>();
            return toy.UsedAt(SocketTagValues.CHARACTER_MOUTH, DABBING_TILT, Sounds.Tap.Soft, Puff.Sparkles, face,
                () => face.Supplied<CharacterFace>().SetCheeksMakeupColor(color));
        }

        /// <summary>
        /// Makes the toy a soap or a sponge. Held at a face or a body, it foams, and takes off all make-up and whatever else has coloured
        /// the skin, such as a sting.
        /// </summary>
        public Toy WashesFace()
        {
            DynamicGetComponent person = toy.Finds<CharacterController>();
            person.getComponentIn = Where.Parent;
            toy.UsedAt(SocketTagValues.CHARACTER_MOUTH, DABBING_TILT, Sounds.House.Scrub, Puff.Bubbles, person,
                () => person.Supplied<CharacterController>().Lather());
            return toy.WorksOnBodies(toy.GameObject.GetRequiredComponent<DraggableActionTransformRotation>(), Sounds.House.Scrub);
        }

        /// <summary>Makes a toy that tilts at faces do the same at bodies.</summary>
        private Toy WorksOnBodies(DraggableActionTransformRotation tilt, SoundAsset sound)
        {
            SocketTag body = SocketTagValues.CHARACTER_OUTFIT!;
            tilt.triggeringSocketTags = [.. tilt.triggeringSocketTags, body];
            toy.NoticedBy(body).SoundsAt(body, sound);
            return toy;
        }

        /// <summary>
        /// Adds a finder, which supplies a component of the person at whom the toy is held. It searches the part of the body to which the
        /// person's socket belongs, such as the head.
        /// </summary>
        private DynamicGetComponent Finds<T>() where T : Component
        {
            DynamicGetComponent finder = toy.Root.AddFinder<T>(Where.Children);
            finder.hierarchyExplorers = [new() { find = ModuleHierarchyExplorer.Find.Parent }];
            return finder;
        }

        /// <summary>Makes the toy tilt at sockets with a tag, and change something there once it has tilted.</summary>
        /// <param name="finder">Finds what is changed.</param>
        /// <param name="change">A call of one method, which is saved with the toy.</param>
        private Toy UsedAt(
            SocketTag? tag, float degrees, SoundAsset sound, Puff puff, DynamicGetComponent finder, Expression<Action> change)
        {
            DraggableActionTransformRotation tilt = toy.TiltsAt(tag, degrees, sound);
            tilt.property.duration = SECONDS_TO_WORK;
            toy.HasTilted(tilt).Puffs(puff);
            toy.Handler.allowSnapPreview = false;
            return toy.Changes(tilt, tilt.rotation.ExecuteEnded!, finder, change);
        }

        /// <summary>Returns the moment at which the toy has tilted at somebody.</summary>
        private Moment HasTilted(DraggableActionTransformRotation tilt)
        {
            var tilted = new FrameworkEvent();
            tilt.rotation.ExecuteEnded = tilted;
            return toy.When(tilted);
        }

        /// <summary>Lets the toy change a person at whom it was held.</summary>
        /// <param name="held">Notices the socket over which the toy is held, from which the finder searches.</param>
        /// <param name="done">The event that makes the change. It is raised only if the toy was held there for long enough.</param>
        private Toy Changes(DraggableActionBase held, FrameworkEvent done, DynamicGetComponent finder, Expression<Action> change)
        {
            held.SendDynamicTarget.WireCall(socket => finder.SetTarget(socket));
            done.WireCall(change);

            // People are saved in files of their own, and the toy's file must not refer to anything in those.
            toy.Root.BeforeSave().Event.WireCall(() => finder.SetTarget(finder.Transform));
            return toy;
        }
    }
}
