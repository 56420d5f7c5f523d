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
            toy.WhenTilted(tilt).Puffs(puff);
            return toy.StaysUnderFinger().WorksOnBodies(tilt, sound);
        }

        /// <summary>Makes the toy a towel that rubs bodies dry.</summary>
        public Toy RubsDry()
        {
            DraggableActionTransformRotation tilt = toy.TiltsAt(SocketTagValues.CHARACTER_OUTFIT, DABBING_TILT, Sounds.Tap.Rustle);
            toy.WhenTilted(tilt).Puffs(Puff.Drops);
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
        public Toy Enchants(SpecialSeeds.SpecialEffects spell, Color color)
        {
            DataHolderColor hairColor = toy.Look.AddGroup("Charge").Add<DataHolderColor>();
            hairColor.values = [color];
            return toy.Enchants(spell, hairColor);
        }

        /// <summary>Makes the toy a magic wand whose colour can change.</summary>
        /// <param name="hairColor">
        /// Holds the colour that the wand gives to hair next. From now on, whoever reads the colour there dyes the hair of the person at
        /// whom the wand was held last.
        /// </param>
        public Toy Enchants(SpecialSeeds.SpecialEffects spell, DataHolderColor hairColor)
        {
            DynamicGetComponent face = toy.Finds<CharacterFace>();
            DynamicGetComponent hair = toy.Finds<CharacterHair>();
            DynamicGetComponent head = toy.Finds<Transform>(); // the first one that the search meets is that of the head itself
            toy.Tickles().NoticedBy(Tags.Magic);
            DraggableActionTransformRotation tilt =
                toy.TiltsToWork(SocketTagValues.CHARACTER_WIG, DABBING_TILT, Sounds.Magic.Appear, Puff.Sparkles);
            toy.Changes(tilt, face, () => face.Supplied<CharacterFace>().ChangeEmotion(CharacterEmotionType.Wonder, silent: false));

            SpecialSeeds magic = toy.Root.Add<SpecialSeeds>();
            magic.effect = spell;
            magic.tintColor = hairColor.values[0];

            // Once the wand has tilted, it reads the colour. The holder then passes the colour on to the hair.
            hairColor.WireRequested(color => hair.Supplied<CharacterHair>().SetColor(color, duration: 0));
            toy.Changes(tilt, hair, () => hairColor.GetValue());
            return toy.Changes(tilt, head, () => magic.AddEffectToCharacter(head.Supplied<Transform>()));
        }

        /// <summary>Makes the toy a bottle that dyes hair.</summary>
        public Toy Dyes(Color color)
        {
            DynamicGetComponent hair = toy.Finds<CharacterHair>();
            return toy.UsedAt(SocketTagValues.CHARACTER_WIG, POURING_TILT, Sounds.Water.Squirt, Puff.Sparkles, hair,
                () => hair.Supplied<CharacterHair>().SetColor(color, duration: 0));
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
            return toy.StaysUnderFinger().Changes(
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
            DraggableActionTransformRotation tilt =
                toy.TiltsToWork(SocketTagValues.CHARACTER_MOUTH, DABBING_TILT, Sounds.House.Scrub, Puff.Bubbles);
            toy.Changes(tilt, person, () => person.Supplied<CharacterController>().Lather());
            return toy.WorksOnBodies(tilt, Sounds.House.Scrub);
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
            DraggableActionTransformRotation tilt = toy.TiltsToWork(tag, degrees, sound, puff);
            return toy.Changes(tilt, finder, change);
        }

        /// <summary>Makes the toy tilt at sockets with a tag, as slowly as its work takes, and puff once it has tilted.</summary>
        private DraggableActionTransformRotation TiltsToWork(SocketTag? tag, float degrees, SoundAsset sound, Puff puff)
        {
            DraggableActionTransformRotation tilt = toy.TiltsAt(tag, degrees, sound);
            tilt.property.duration = SECONDS_TO_WORK;
            toy.WhenTilted(tilt).Puffs(puff);
            toy.StaysUnderFinger();
            return tilt;
        }

        /// <summary>Returns the moment at which the toy has tilted at somebody.</summary>
        private Moment WhenTilted(DraggableActionTransformRotation tilt) => toy.When(tilt.rotation.ExecuteEnded ??= new());

        /// <summary>Keeps the toy under the finger. Without this, a preview would show it where the person could wear it.</summary>
        private Toy StaysUnderFinger()
        {
            toy.Handler.allowSnapPreview = false;
            return toy;
        }

        /// <summary>Lets the toy change a person as soon as it has tilted at them.</summary>
        private Toy Changes(DraggableActionTransformRotation tilt, DynamicGetComponent finder, Expression<Action> change) =>
            toy.Changes(tilt, tilt.rotation.ExecuteEnded ??= new(), finder, change);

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
