using System.Linq.Expressions;
using Where = Framework.Extensions.DynamicGetComponent.GetComponentInType;

namespace Content.Beauty;

/// <summary>What changes the looks of whoever it is held at: dye, shampoo and make-up.</summary>
public static class Grooming
{
    private const float COMBING = 24; // degrees
    private const float POURING = -115; // degrees
    private const float DABBING = -35; // degrees
    private const float WORKS_AFTER = 0.6f; // seconds; what is only carried past somebody has left them by then

    extension(Toy toy)
    {
        /// <summary>It is a comb or a brush.</summary>
        public Toy Combs() => toy.Styles(Sounds.House.Scrub, Hairdos.Combed);

        /// <summary>Held at a head, it gives the hair the next of these styles. Animals like it, too.</summary>
        public Toy Styles(SoundAsset sound, Asset<GameObject> styles)
        {
            DynamicGetComponent head = toy.Finds<CharacterHair>();
            return toy.Says(sound).Tickles().UsedAt(SocketTagValues.CHARACTER_WIG, COMBING, sound, Puff.Sparkles, head,
                () => head.Supplied<CharacterHair>().ChangeStyle(styles));
        }

        /// <summary>Held at a head, it takes off the beard, or cuts the hair of whoever has none.</summary>
        public Toy Shaves(SoundAsset sound)
        {
            DynamicGetComponent head = toy.Finds<CharacterHair>();
            Asset<GameObject> styles = Hairdos.Cut;
            return toy.Says(sound).UsedAt(SocketTagValues.CHARACTER_WIG, COMBING, sound, Puff.Bubbles, head,
                () => head.Supplied<CharacterHair>().Shave(styles));
        }

        /// <summary>Held at a face or a body, it is rubbed in there.</summary>
        public Toy RubsIn(SoundAsset sound, Puff puff)
        {
            DraggableActionTransformRotation tilt = toy.TiltsAt(SocketTagValues.CHARACTER_MOUTH, DABBING, sound);
            toy.When(tilt.rotation.ExecuteEnded = new()).Puffs(puff);
            toy.Handler.allowSnapPreview = false;
            return toy.WorksOnBodies(tilt, sound);
        }

        /// <summary>Held at a body, it rubs that dry.</summary>
        public Toy RubsDry()
        {
            DraggableActionTransformRotation tilt = toy.TiltsAt(SocketTagValues.CHARACTER_OUTFIT, DABBING, Sounds.Tap.Rustle);
            toy.When(tilt.rotation.ExecuteEnded = new()).Puffs(Puff.Drops);
            return toy;
        }

        /// <summary>Held at a face, it makes them laugh.</summary>
        public Toy MakesLaugh() => toy.MakesLaugh(SocketTagValues.CHARACTER_MOUTH, Sounds.Tap.Soft, Puff.Hearts);

        /// <summary>It bursts on whatever part of a head it hits, and makes them laugh.</summary>
        public Toy Splashes(SoundAsset sound, Puff puff) => toy.MakesLaugh(SocketTagValues.CHARACTER_WIG, sound, puff);

        private Toy MakesLaugh(SocketTag? at, SoundAsset sound, Puff puff)
        {
            DynamicGetComponent face = toy.Finds<CharacterFace>();
            return toy.UsedAt(at, DABBING, sound, puff, face,
                () => face.Supplied<CharacterFace>().ChangeEmotion(CharacterEmotionType.Laugh, silent: false));
        }

        /// <summary>
        /// It is a wand: whoever it is held at wonders, has hair of that colour from then on, and is under that spell for a while, as
        /// is who gets it into a hand. Over a hat or a present it brings out who lives there.
        /// </summary>
        public Toy Enchants(SpecialSeeds.SpecialEffects spell, Color colour)
        {
            DataHolderColor charge = toy.Look.Thing("Charge").Add<DataHolderColor>();
            charge.values = [colour];
            return toy.Enchants(spell, charge);
        }

        /// <summary>The same in the colour that this holds by then.</summary>
        public Toy Enchants(SpecialSeeds.SpecialEffects spell, DataHolderColor charge)
        {
            DynamicGetComponent face = toy.Finds<CharacterFace>();
            DynamicGetComponent hair = toy.Finds<CharacterHair>();
            DynamicGetComponent head = toy.Finds<Transform>();
            toy.Tickles().HoversOver(Lodgers.Magic).UsedAt(
                SocketTagValues.CHARACTER_WIG, DABBING, Sounds.Magic.Appear, Puff.Sparkles, face,
                () => face.Supplied<CharacterFace>().ChangeEmotion(CharacterEmotionType.Wonder, silent: false));

            SpecialSeeds magic = toy.Root.Add<SpecialSeeds>();
            magic.effect = spell;
            magic.tintColor = charge.values[0];
            charge.WireRequested(colour => hair.Supplied<CharacterHair>().SetColor(colour, 0));
            DraggableActionTransformRotation tilt = toy.GameObject.GetRequiredComponent<DraggableActionTransformRotation>();
            FrameworkEvent done = tilt.rotation.ExecuteEnded!;
            return toy.Changes(tilt, done, hair, () => charge.GetValue())
                .Changes(tilt, done, head, () => magic.AddEffectToCharacter(head.Supplied<Transform>()));
        }

        public Toy Dyes(Color color)
        {
            DynamicGetComponent head = toy.Finds<CharacterHair>();
            return toy.UsedAt(SocketTagValues.CHARACTER_WIG, POURING, Sounds.Water.Squirt, Puff.Sparkles, head,
                () => head.Supplied<CharacterHair>().SetColor(color, 0));
        }

        /// <summary>Held at a head, it gives the hair its first colour back.</summary>
        public Toy WashesHair()
        {
            DynamicGetComponent head = toy.Finds<CharacterHair>();
            return toy.UsedAt(SocketTagValues.CHARACTER_WIG, DABBING, Sounds.Water.Squirt, Puff.Bubbles, head,
                () => head.Supplied<CharacterHair>().ResetColor());
        }

        /// <summary>The same of a bottle that tilts by itself, and leaves foam.</summary>
        public Toy WashesHair(Shampoo bottle)
        {
            bottle.rotationDuration = WORKS_AFTER;
            DynamicGetComponent head = toy.HoversOver(SocketTagValues.CHARACTER_WIG).Finds<CharacterHair>();
            toy.Handler.allowSnapPreview = false;
            return toy.Changes(
                toy.SoundsAt(SocketTagValues.CHARACTER_WIG, Sounds.Water.Squirt), bottle.animationEnd, head,
                () => head.Supplied<CharacterHair>().ResetColor());
        }

        public Toy PaintsLips(Color color)
        {
            DynamicGetComponent face = toy.Finds<CharacterFace>();
            return toy.UsedAt(SocketTagValues.CHARACTER_MOUTH, DABBING, Sounds.Body.Kiss, Puff.Hearts, face,
                () => face.Supplied<CharacterFace>().SetMouthColor(color));
        }

        public Toy PaintsCheeks(Color color)
        {
            DynamicGetComponent face = toy.Finds<CharacterFace>();
            return toy.UsedAt(SocketTagValues.CHARACTER_MOUTH, DABBING, Sounds.Tap.Soft, Puff.Sparkles, face,
                () => face.Supplied<CharacterFace>().SetCheeksMakeupColor(color));
        }

        /// <summary>
        /// Held at a face or a body, it foams, and takes all make-up off, and whatever else has coloured the skin, such as a sting.
        /// </summary>
        public Toy WashesFace()
        {
            DynamicGetComponent person = toy.Finds<CharacterController>();
            person.getComponentIn = Where.Parent;
            toy.UsedAt(SocketTagValues.CHARACTER_MOUTH, DABBING, Sounds.House.Scrub, Puff.Bubbles, person,
                () => person.Supplied<CharacterController>().Lather());
            return toy.WorksOnBodies(toy.GameObject.GetRequiredComponent<DraggableActionTransformRotation>(), Sounds.House.Scrub);
        }

        /// <summary>What it does at a face it does there, too.</summary>
        private Toy WorksOnBodies(DraggableActionTransformRotation tilt, SoundAsset sound)
        {
            SocketTag body = SocketTagValues.CHARACTER_OUTFIT!;
            tilt.triggeringSocketTags = [.. tilt.triggeringSocketTags, body];
            toy.HoversOver(body).SoundsAt(body, sound);
            return toy;
        }

        /// <summary>It looks in the part of the head that a socket belongs to.</summary>
        private DynamicGetComponent Finds<T>() where T : Component
        {
            DynamicGetComponent finder = toy.Root.Finder<T>(Where.Children);
            finder.hierarchyExplorers = [new() { find = ModuleHierarchyExplorer.Find.Parent }];
            return finder;
        }

        /// <summary>Held there for a moment, it has tilted, and changes what it finds.</summary>
        private Toy UsedAt(
            SocketTag? tag, float degrees, SoundAsset sound, Puff puff, DynamicGetComponent finder, Expression<Action> change)
        {
            DraggableActionTransformRotation tilt = toy.TiltsAt(tag, degrees, sound);
            tilt.property.duration = WORKS_AFTER;
            toy.When(tilt.rotation.ExecuteEnded = new()).Puffs(puff);
            toy.Handler.allowSnapPreview = false;
            return toy.Changes(tilt, tilt.rotation.ExecuteEnded, finder, change);
        }

        /// <param name="held">Knows at whom.</param>
        /// <param name="done">Comes only if it was held there for long enough.</param>
        private Toy Changes(DraggableActionBase held, FrameworkEvent done, DynamicGetComponent finder, Expression<Action> change)
        {
            held.SendDynamicTarget.WireCall(place => finder.SetTarget(place));
            done.WireCall(change);
            toy.Root.BeforeSave().Event.WireCall(() => finder.SetTarget(finder.Transform)); // no file may point into another's
            return toy;
        }
    }
}
