/*
 * Gives the building methods of Piece, Toy, Holder, Stage, Switch, Widget and their neighbours a
 * second set of names. An extension member here hands its receiver and arguments to one member
 * with a different name and gives back what that returns, so behaviour, checks and failures belong
 * to the target. Nothing is stored here, and the only order of calls that matters is the one the
 * targets need. Optional values are filled in here and passed on explicitly, so a default changed
 * in a target doesn't reach calls made through these names. Warnings are off for this source, so
 * only errors show that a target has changed.
 */
#pragma warning disable
#nullable enable
using Content.Animals;
using Content.Art;
using Content.Beauty;
using Content.Castle;
using Content.Cooking;
using Content.Fairies;
using Content.Games;
using Content.Household;
using Content.Lights;
using Content.Music;
using Content.Pirates;
using Content.Plants;
using Content.Puzzles;
using Content.Railway;
using Content.Rides;
using Content.Shops;
using Content.Toys;
using Content.Vehicles;
using Content.Water;
using Content.Ways;
namespace Content;

/// <summary>
/// C# looks for an applicable member on the receiver's own type before it considers extensions. A
/// method added to Piece or Toy under one of these names, with fitting parameters, therefore takes
/// over the calls without an error. Arguments are passed on by position: if a target swaps two
/// parameters of the same type, this still compiles and the values land in the wrong places.
/// Parameter names count too, because callers may use them as named arguments.
/// </summary>
public static class FormerNames
{
    /// <summary>
    /// Leaving out coordinates means the origin of the receiver's call: Thing("lid", 5) becomes
    /// AddGroup("lid", 5, 0). Joint takes the same arguments but goes to AddPivot, so the two are
    /// not interchangeable.
    /// </summary>
    public static global::Content.Piece Thing(this global::Content.Piece self, string name, float x = 0, float y = 0)  =>
        self.AddGroup(name, x, y);
    public static global::Content.Piece Joint(this global::Content.Piece self, string name, float x = 0, float y = 0)  =>
        self.AddPivot(name, x, y);
    /// <summary>
    /// Gives back a plain Vector2 and not a Piece, so it ends a chain of building calls.
    /// </summary>
    public static global::System.Numerics.Vector2 Local(this global::Content.Piece self, float x, float y)  => self.ToLocalUnits(x, y);
    public static global::Content.Piece High(this global::Content.Piece self, float pixels)  => self.ScaledToHeight(pixels);
    public static global::Content.Piece Wide(this global::Content.Piece self, float pixels)  => self.ScaledToWidth(pixels);
    /// <summary>
    /// Takes a y coordinate as a float, whereas AtOrder takes a sorting order as an int. A whole
    /// number fits both, so AtDepth(3) and AtOrder(3) both compile but reach different targets.
    /// </summary>
    public static global::Content.Piece AtDepth(this global::Content.Piece self, float y)  => self.DrawnAsIfAtY(y);
    public static global::Content.Piece AtOrder(this global::Content.Piece self, int order)  => self.AtSortingOrder(order);
    /// <summary>
    /// A height that is left out goes on as 0, not as the picture's own height; AddOrnament decides
    /// what 0 leads to.
    /// </summary>
    public static global::Content.Piece Ornament(this global::Content.Piece self, global::Engine.Picture picture, float x, float y,
        float height = 0)  => self.AddOrnament(picture, x, y, height);
    /// <summary>
    /// The result is the TextMesh, so further calls in the chain act on the text and no longer on
    /// the Piece. Digits works the same way.
    /// </summary>
    public static global::Engine.TextMesh Lettering(this global::Content.Piece self, string text, float x, float y, int size)  =>
        self.AddLettering(text, x, y, size);
    public static global::Engine.TextMesh Digits(this global::Content.Piece self, string shown, float x, float y, int size)  =>
        self.AddDigits(shown, x, y, size);
    /// <summary>
    /// The order is tile, y, width, left, with the vertical position before the horizontal one.
    /// Strip(tile, -20, 300) starts at left 0, and a fourth number moves that start.
    /// </summary>
    public static global::Content.Piece Strip(this global::Content.Piece self, global::Engine.Picture tile, float y, float width,
        float left = 0)  => self.AddTileStrip(tile, y, width, left);
    /// <summary>
    /// The two radii come first and the optional sideways shift last: Shadow(60, 12) becomes
    /// CastsShadow(60, 12, 0).
    /// </summary>
    public static global::Content.Piece Shadow(this global::Content.Piece self, float radiusX, float radiusY, float x = 0)  =>
        self.CastsShadow(radiusX, radiusY, x);
    public static global::Content.Piece Hindmost(this global::Content.Piece self)  => self.MovedToBack();
    /// <summary>
    /// Three similar names lead to three targets: MasksTo gives a shape to WithMask, MasksAll calls
    /// ClipsContentsToMasks, and Masked calls ClippedToMask. Mixing them up compiles, since they
    /// share receiver and result types.
    /// </summary>
    public static global::Content.Piece MasksTo(this global::Content.Piece self, global::Engine.Picture shape)  => self.WithMask(shape);
    public static global::Content.Piece MasksAll(this global::Content.Piece self)  => self.ClipsContentsToMasks();
    public static global::Content.Piece Masked(this global::Content.Piece self)  => self.ClippedToMask();
    public static global::Content.Widget Part(this global::Content.Widget self, string name, float x = 0, float y = 0)  =>
        self.AddPart(name, x, y);
    public static global::Content.Widget Cover(this global::Content.Widget self, string name, global::Engine.Color color)  =>
        self.AddCover(name, color);
    /// <summary>
    /// The first argument is a key and goes to AddText as it is; no text is looked up here. The
    /// colour is required and stands before the optional position.
    /// </summary>
    public static global::Content.Widget Say(this global::Content.Widget self, string key, int size, global::Engine.Color color,
        float x = 0, float y = 0)  => self.AddText(key, size, color, x, y);
    /// <summary>
    /// Unlike Say, which returns a Widget, this returns the Text itself, so Widget calls can't
    /// follow it in the chain. Pressable does the same with a Button.
    /// </summary>
    public static global::Engine.Text Write(this global::Content.Widget self, int size, global::Engine.Color color)  =>
        self.AsText(size, color);
    public static global::Engine.Button Pressable(this global::Content.Widget self)  => self.AsButton();
    /// <summary>
    /// The vertical pair is required and the side values default to 0: Across(10, 80) becomes
    /// AsBandAcross(10, 80, 0, 0). All four are floats, so only their order tells them apart.
    /// </summary>
    public static global::Content.Widget Across(this global::Content.Widget self, float top, float height, float left = 0,
        float right = 0)  => self.AsBandAcross(top, height, left, right);
    public static global::Content.Widget From(this global::Content.Widget self, float x, float y)  => self.AnchoredAt(x, y);
    public static global::Content.Piece Stand(this global::Content.Stage self, string name, float x, float y, float shadow = 0)  =>
        self.AddFurniture(name, x, y, shadow);
    /// <summary>
    /// The material may be left out here and then goes on as null, while Patch demands one. Rug
    /// also returns the Piece, whereas Patch returns nothing and has to end its statement.
    /// </summary>
    public static global::Content.Piece Rug(this global::Content.Stage self, global::Engine.Picture picture, float x, float y,
        global::Engine.Asset<global::Framework.Core.ColliderMaterial>? material = null)  => self.AddRug(picture, x, y, material);
    public static void Patch(this global::Content.Stage self, string name, float x, float y, float width, float height,
        global::Engine.Asset<global::Framework.Core.ColliderMaterial> material)  =>
        self.AddGroundPatch(name, x, y, width, height, material);
    /// <summary>
    /// The tiles travel as a span, which the target can read during the call but can't keep in a
    /// field. Without tiles it gets an empty span.
    /// </summary>
    public static global::Content.Backdrop Along(this global::Content.Backdrop self,
        params global::System.ReadOnlySpan<global::Engine.Picture> tiles)  => self.AddFullWidthStrips(tiles);
    /// <summary>
    /// Horizon() becomes AddHorizon(30, 470, 72). To move only the sun, name the argument, as in
    /// Horizon(sunX: 100), because the first position belongs to town.
    /// </summary>
    public static global::Content.Backdrop Horizon(this global::Content.Backdrop self, float town = 30, float sunX = 470,
        float sunY = 72)  => self.AddHorizon(town, sunX, sunY);
    public static global::Content.Piece StripAlong(this global::Content.Piece self, global::Content.Place place,
        global::Engine.Picture tile, float raised = 0)  => self.AddFullWidthStrip(place, tile, raised);
    /// <summary>
    /// The result is a Moment and not the Piece, so what follows in the chain is attached to the
    /// Moment. Keep the Piece in a variable if it needs more parts.
    /// </summary>
    public static global::Content.Moment Button(this global::Content.Piece self, global::Engine.Picture up, global::Engine.Picture down,
        float x, float y)  => self.AddButton(up, down, x, y);
    /// <summary>
    /// The same name for a Switch as receiver. The compiler picks by the receiver's static type,
    /// and the call reaches the AddButton that belongs to Switch.
    /// </summary>
    public static global::Content.Moment Button(this global::Content.Switch self, global::Engine.Picture up, global::Engine.Picture down,
        float x, float y)  => self.AddButton(up, down, x, y);
    /// <summary>
    /// Returns a Piece where Button returns a Moment; the effect is given beforehand, as the Switch
    /// in the last argument.
    /// </summary>
    public static global::Content.Piece HeldButton(this global::Content.Piece self, global::Engine.Picture up, global::Engine.Picture down,
        float x, float y, global::Content.Switch meanwhile)  => self.AddHeldButton(up, down, x, y, meanwhile);
    public static global::Content.Moment RoundButton(this global::Content.Piece self, global::Engine.Picture up,
        global::Engine.Picture down, float x, float y)  => self.AddRoundButton(up, down, x, y);
    /// <summary>
    /// On a ToyHolder this adds a coin at a position. The overload below works on a Toy and goes to
    /// BecomesCoin, which takes no position.
    /// </summary>
    public static global::Content.Toy Coin(this global::Content.ToyHolder self, float x = 0, float y = 0)  => self.AddCoin(x, y);
    public static global::Content.Toy Coin(this global::Content.Toy self)  => self.BecomesCoin();
    public static global::Content.Holder NarrowCoinSlot(this global::Content.Piece self, float x, float y)  => self.AddNarrowCoinSlot(x, y);
    /// <summary>
    /// Gives back two objects, to be taken apart by the caller, as in var (slot, paid) =
    /// piece.CoinSlot(x, y). NarrowCoinSlot returns only a Holder, so one can't replace the other
    /// without changing the caller.
    /// </summary>
    public static (global::Content.Holder Slot, global::Content.Switch Paid) CoinSlot(this global::Content.Piece self, float x, float y)  =>
        self.AddCoinSlot(x, y);
    public static global::Content.Holder CoinPlace(this global::Content.Piece self, float x, float y)  => self.AddCoinPlace(x, y);
    public static global::Content.Holder MoneyPlace(this global::Content.Piece self, float x, float y)  => self.AddMoneyPlace(x, y);
    /// <summary>
    /// The default width depends on the receiver: 150 on a Piece, but 0 in the overload for a
    /// Holder. HidingPlace(0, 0) thus passes different widths for the two.
    /// </summary>
    public static global::Content.Holder HidingPlace(this global::Content.Piece self, float x, float y, float width = 150,
        float bottom = 0)  => self.AddHidingPlace(x, y, width, bottom);
    public static global::Content.Holder HidingPlace(this global::Content.Holder self, float x, float y, float width = 0,
        float bottom = 0)  => self.AddHidingPlace(x, y, width, bottom);
    public static global::Content.Holder LowHidingPlace(this global::Content.Piece self, float x, float y, float width = 150)  =>
        self.AddLowHidingPlace(x, y, width);
    /// <summary>
    /// The Piece is handed on to ShowsWhileHeldOver; nothing is shown or hidden by this call
    /// itself.
    /// </summary>
    public static global::Content.Holder Glows(this global::Content.Holder self, global::Content.Piece glow)  =>
        self.ShowsWhileHeldOver(glow);
    /// <summary>
    /// Both arguments are Pieces, so swapping them compiles and exchanges the empty and the full
    /// look.
    /// </summary>
    public static global::Content.Holder Looks(this global::Content.Holder self, global::Content.Piece empty,
        global::Content.Piece full)  => self.ShowsWhetherFull(empty, full);
    public static global::Content.Holder Swapping(this global::Content.Holder self)  => self.DropsOldestWhenFull();
    /// <summary>
    /// The tags may be null one by one, and a null SocketTag variable goes on as an array with one
    /// null in it. A bare null literal, however, is taken as the array itself, so TakesOnly gets
    /// null instead of an array. Without arguments it gets an empty array.
    /// </summary>
    public static global::Content.Holder Taking(this global::Content.Holder self,
        params global::Framework.Core.Sockets.SocketTag?[] tags)  => self.TakesOnly(tags);
    public static global::Content.Holder Sounding(this global::Content.Holder self, global::Content.SoundAsset sound)  =>
        self.ReceivesWithSound(sound);
    public static global::Content.Holder ByTheFoot(this global::Content.Holder self)  => self.HoldsByTheFoot();
    /// <summary>
    /// Goes to HidesBelow, and EndsAbove to HidesAbove. The distance goes on with its sign
    /// unchanged, so the direction lies in the choice of method.
    /// </summary>
    public static global::Content.Holder EndsBelow(this global::Content.Holder self, float pixels)  => self.HidesBelow(pixels);
    public static global::Content.Holder EndsAbove(this global::Content.Holder self, float pixels)  => self.HidesAbove(pixels);
    public static global::Content.Holder TakesByPivot(this global::Content.Holder self)  => self.RequiresExactAim();
    /// <summary>
    /// Returns a Surface and not a Holder, so the Holder extensions here, such as Taking or
    /// Swapping, are only open to the result if Surface itself allows them.
    /// </summary>
    public static global::Content.Surface Shelf(this global::Content.Piece self, float left, float right, float y)  =>
        self.AddShelf(left, right, y);
    public static global::Content.Holder Spot(this global::Content.Piece self, float x, float y,
        params global::Framework.Core.Sockets.SocketTag?[] tags)  => self.AddSpot(x, y, tags);
    /// <summary>
    /// Without a Zone, null is passed to AddHook. To let several hooks share one, the caller has to
    /// create the Zone and give the same object to each call.
    /// </summary>
    public static global::Content.Holder Hook(this global::Content.Piece self, float x, float y,
        global::Framework.Core.Zone? shared = null)  => self.AddHook(x, y, shared);
    public static global::Content.Holder ToolHook(this global::Content.Piece self, float x, float y)  => self.AddToolHook(x, y);
    /// <summary>
    /// Differs from Bin in the target and in the default reach: Container(0, -40, 200) passes 110
    /// and 30, Bin(0, -40, 200) passes 150 and 30.
    /// </summary>
    public static global::Content.Holder Container(this global::Content.Piece self, float x, float y, float width, float reach = 110,
        float below = 30)  => self.AddContainer(x, y, width, reach, below);
    public static global::Content.Holder Bin(this global::Content.Piece self, float x, float y, float width, float reach = 150,
        float below = 30)  => self.AddBin(x, y, width, reach, below);
    /// <summary>
    /// The tag has no default although it may be null, so a caller without one has to write null.
    /// The zone is a Rect of its own, and x and y are passed beside it, not added to it here.
    /// </summary>
    public static global::Content.Holder Feeler(this global::Content.Piece self, string name, global::Engine.Rect zone,
        global::Framework.Core.Sockets.SocketTag? tag, float x = 0, float y = 0)  => self.AddHoverZone(name, zone, tag, x, y);
    public static global::Content.Holder Seat(this global::Content.Piece self, float x, float y, float width = 120)  =>
        self.AddSeat(x, y, width);
    public static global::Content.Holder Chair(this global::Content.Piece self, float x, float y, float width = 120)  =>
        self.AddChair(x, y, width);
    public static global::Content.Holder StandingPlace(this global::Content.Piece self, float x, float y)  => self.AddStandingPlace(x, y);
    public static global::Content.Holder Footing(this global::Content.Piece self, float x, float y)  => self.AddFoothold(x, y);
    public static global::Content.Holder Bed(this global::Content.Piece self, float x, float y, float length = 280)  =>
        self.AddBed(x, y, length);
    /// <summary>
    /// Needs the Holder of a bed that exists already, so the bed has to be made first, for example
    /// with Bed, and its result kept.
    /// </summary>
    public static global::Content.Surface Bedside(this global::Content.Piece self, global::Content.Holder bed)  => self.AddBedside(bed);
    /// <summary>
    /// The delegate for the inside is only handed on, and AddDoor decides whether and when it runs.
    /// It receives a Piece. To set only the state, name the argument: Door(closed, open, isOpen:
    /// true).
    /// </summary>
    public static global::Content.Switch Door(this global::Content.Piece self, global::Engine.Picture closed, global::Engine.Picture open,
        global::System.Action<global::Content.Piece>? inside = null, bool isOpen = false, global::Content.DoorSounds? sounds = null)  =>
        self.AddDoor(closed, open, inside, isOpen, sounds);
    /// <summary>
    /// Returns nothing, unlike Door, so there is no Switch with which later steps could react to
    /// it.
    /// </summary>
    public static void SwingingDoor(this global::Content.Piece self, params global::Engine.Picture[] frames)  =>
        self.AddSwingingDoor(frames);
    /// <summary>
    /// Here the delegate receives a Holder, not a Piece as in Door. A lambda without a parameter
    /// type compiles in both places but gets different members to work with. The three pictures
    /// share one type, so their order matters: closed, back, front.
    /// </summary>
    public static global::Content.Switch Drawer(this global::Content.Piece self, global::Engine.Picture closed,
        global::Engine.Picture openBack, global::Engine.Picture openFront, global::System.Action<global::Content.Holder>? inside = null,
        bool isOpen = false, float x = 0, float y = 0)  => self.AddDrawer(closed, openBack, openFront, inside, isOpen, x, y);
    /// <summary>
    /// The position stands before the state, so a toggle at the origin that begins switched on is
    /// written Toggle(off, on, isOn: true).
    /// </summary>
    public static global::Content.Switch Toggle(this global::Content.Piece self, global::Engine.Picture off, global::Engine.Picture on,
        float x = 0, float y = 0, bool isOn = false, global::Content.SoundAsset? sound = null, bool glows = false)  =>
        self.AddToggle(off, on, x, y, isOn, sound, glows);
    /// <summary>
    /// Unlike in Toggle, the two coordinates are required, and they are those of the light. The
    /// last value is a float for the glow, where Toggle has a bool named glows.
    /// </summary>
    public static global::Content.Switch Lamp(this global::Content.Piece self, global::Engine.Picture off, global::Engine.Picture on,
        float lightX, float lightY, bool isOn = false, float glow = 1)  => self.AddLamp(off, on, lightX, lightY, isOn, glow);
    public static global::Content.Piece Pane(this global::Content.Piece self, global::Engine.Picture frame)  => self.WithWindowFrame(frame);
    /// <summary>
    /// Takes two arrays of pictures, one for each state. The overload below takes a single drawn
    /// picture with three measures instead, and has no argument for the first state.
    /// </summary>
    public static global::Content.Switch Curtains(this global::Content.Piece self, global::Engine.Picture[] open,
        global::Engine.Picture[] drawn, bool areDrawn = false)  => self.AddCurtains(open, drawn, areDrawn);
    public static global::Content.Switch Curtains(this global::Content.Piece self, global::Engine.Picture drawn, float aside, float y,
        float height)  => self.AddCurtains(drawn, aside, y, height);
    public static global::Content.Switch Locked(this global::Content.Switch self, global::Content.Piece shut)  => self.OpenedByKey(shut);
    /// <summary>
    /// The two Pieces are optional and of the same type. To give only the second, name it:
    /// Clatters(sounds, open: piece).
    /// </summary>
    public static global::Content.Switch Clatters(this global::Content.Switch self, global::Content.DoorSounds sounds,
        global::Content.Piece? shut = null, global::Content.Piece? open = null)  => self.PlaysDoorSounds(sounds, shut, open);
    /// <summary>
    /// Returns nothing, so it has to be the last call in a chain. One call names both switches.
    /// </summary>
    public static void TakesTurnsWith(this global::Content.Switch self, global::Content.Switch other)  => self.NeverOpenTogetherWith(other);
    /// <summary>
    /// On a Rail the hook takes no coordinates, whereas on a Piece x and y are required.
    /// </summary>
    public static global::Content.Holder Hook(this global::Content.Rail self)  => self.AddHook();
    public static global::Content.Rail Arrows(this global::Content.Rail self, global::Content.Piece back, global::Content.Piece on)  =>
        self.MovedByArrows(back, on);
    /// <summary>
    /// The template goes to CanBePulledOut along with the Piece to be seen, or null. The overload
    /// without arguments, further down, reaches the form of CanBePulledOut that takes none.
    /// </summary>
    public static global::Content.Piece ComesAlong(this global::Content.Piece self, global::Engine.Asset<global::Engine.GameObject> toy,
        global::Content.Piece? seen = null)  => self.CanBePulledOut(toy, seen);
    /// <summary>
    /// Shares its parameters with Refills but not its result: this returns a SimpleSpawner and
    /// Refills a ConstantSimpleSpawner. A variable with a declared type has to change along with
    /// the name.
    /// </summary>
    public static global::Framework.Extensions.SimpleSpawner Outlet(this global::Content.Piece self, float x, float y,
        params global::Engine.Asset<global::Engine.GameObject>[] templates)  => self.AddOutlet(x, y, templates);
    public static global::Framework.Extensions.ConstantSimpleSpawner Refills(this global::Content.Piece self, float x, float y,
        params global::Engine.Asset<global::Engine.GameObject>[] templates)  => self.AddRefillingSpot(x, y, templates);
    /// <summary>
    /// The function that makes a toy from a number is passed on without being run here. The range
    /// of the numbers it gets is set by AddJar, so look there before using them as an index.
    /// </summary>
    public static global::Content.Holder Jar(this global::Content.Piece self, string name, float x, float y,
        global::Framework.Core.Sockets.SocketTag? tag, int count, global::System.Func<int, global::Content.Toy> make,
        params global::Engine.Picture[] looks)  => self.AddJar(name, x, y, tag, count, make, looks);
    public static global::Content.Holder Queue(this global::Content.Piece self, float x, float y,
        global::Framework.Core.Sockets.SocketTag? tag, float seconds = 3, float width = 110)  => self.AddQueue(x, y, tag, seconds, width);
    /// <summary>
    /// The receiver is an event, not a Piece. The owner is therefore passed separately, and the
    /// event comes back for further calls.
    /// </summary>
    public static global::Framework.Utility.FrameworkEventTransform Feel(this global::Framework.Utility.FrameworkEventTransform self,
        global::Framework.Extensions.CharacterEmotionType mood, global::Content.Piece owner)  => self.ChangesFace(mood, owner);
    public static global::Content.Piece Lit(this global::Content.Piece self)  => self.LitByLamps();
    public static global::Content.Piece UnderRoof(this global::Content.Piece self)  => self.InIndoorLight();
    public static global::Content.Piece OfLight(this global::Content.Piece self, float strength = 0.4f)  => self.MadeOfLight(strength);
    /// <summary>
    /// Lamplight(200) becomes ActsAsLamplight(200, 1, 0.4). Brightens(200) passes only 200 and 1,
    /// to LightsSurroundings, and has no glow.
    /// </summary>
    public static global::Content.Piece Lamplight(this global::Content.Piece self, float reach, float strength = 1, float glow = 0.4f)  =>
        self.ActsAsLamplight(reach, strength, glow);
    public static global::Content.Piece Light(this global::Content.Piece self, float x, float y, float size = 1)  =>
        self.AddLight(x, y, size);
    /// <summary>
    /// Takes only a height and a size, with no x, and returns a Switch; Light takes both
    /// coordinates and returns a Piece.
    /// </summary>
    public static global::Content.Switch LampInside(this global::Content.Piece self, float y, float size = 1)  =>
        self.AddLampInside(y, size);
    public static global::Content.Piece Brightens(this global::Content.Piece self, float reach, float strength = 1)  =>
        self.LightsSurroundings(reach, strength);
    public static global::Content.Piece RoomLight(this global::Content.Piece self, float amount)  => self.AddRoomLight(amount);
    /// <summary>
    /// The Piece to be replaced is optional and goes on as null when left out. With seconds left at
    /// 0.6 it has to be named: Flashes(part, inPlaceOf: other).
    /// </summary>
    public static global::Content.Moment Flashes(this global::Content.Moment self, global::Content.Piece part, float seconds = 0.6f,
        global::Content.Piece? inPlaceOf = null)  => self.ShowsBriefly(part, seconds, inPlaceOf);
    public static global::Content.Switch Flickers(this global::Content.Switch self, global::Content.Piece picture, float secondsEach,
        params global::Engine.Picture[] frames)  => self.Animates(picture, secondsEach, frames);
    /// <summary>
    /// Despite the likeness to Film, this goes to AddAnimatedPicture, while the Film overloads go
    /// to AddFrameAnimation. The arguments are the same, so exchanging the names compiles and calls
    /// something else.
    /// </summary>
    public static global::Framework.Actions.ActionSpriteAnimator AddFilm(this global::Content.Piece self, float secondsEach,
        params global::Engine.Picture[] frames)  => self.AddAnimatedPicture(secondsEach, frames);
    public static global::Framework.Actions.ActionSpriteAnimator Film(this global::Content.Piece self, float secondsEach,
        params global::Engine.Picture[] frames)  => self.AddFrameAnimation(secondsEach, frames);
    public static global::Framework.Actions.ActionSpriteAnimator Film(this global::Content.Piece self, global::Content.Piece picture,
        float secondsEach, params global::Engine.Picture[] frames)  => self.AddFrameAnimation(picture, secondsEach, frames);
    /// <summary>
    /// Chosen when the frames are Pieces instead of Pictures. The result is then an
    /// ActionGameObjectAnimator and not an ActionSpriteAnimator, so the two kinds can't be mixed in
    /// one call.
    /// </summary>
    public static global::Framework.Actions.ActionGameObjectAnimator Film(this global::Content.Piece self, float secondsEach,
        params global::Content.Piece[] parts)  => self.AddFrameAnimation(secondsEach, parts);
    public static global::Framework.Actions.ActionSpriteAnimator FlipBook(this global::Content.Piece self,
        params global::Engine.Picture[] pages)  => self.AddStepAnimation(pages);
    /// <summary>
    /// The first Piece is the one whose picture changes, and the pages are Pictures. A call with a
    /// single Piece and nothing else also binds here, with no pages, because C# prefers the
    /// overload with fewer values in its params array. Stepping through Pieces with the overload
    /// below takes at least two of them.
    /// </summary>
    public static global::Framework.Actions.ActionSpriteAnimator FlipBook(this global::Content.Piece self, global::Content.Piece picture,
        params global::Engine.Picture[] pages)  => self.AddStepAnimation(picture, pages);
    public static global::Framework.Actions.ActionGameObjectAnimator FlipBook(this global::Content.Piece self,
        params global::Content.Piece[] pages)  => self.AddStepAnimation(pages);
    public static global::Framework.Actions.ActionGameObjectSwap Swap(this global::Content.Piece self, global::Content.Piece first,
        global::Content.Piece other)  => self.AddSwap(first, other);
    public static global::Framework.Actions.ActionSpriteTint Dye(this global::Content.Piece self, float seconds)  => self.AddTint(seconds);
    public static global::Content.Moment PuffsOver(this global::Content.Moment self, global::Content.Puff puff)  => self.PuffsFromTop(puff);
    /// <summary>
    /// Layers are plain ints in a span, and none at all gives an empty span. Width and height
    /// become one radius in RoundSensor, so a second number there would be read as a layer if it is
    /// an int.
    /// </summary>
    public static global::Framework.Extensions.TriggerEvents Sensor(this global::Content.Piece self, float width, float height,
        params global::System.ReadOnlySpan<int> layers)  => self.AddSensor(width, height, layers);
    public static global::Framework.Extensions.TriggerEvents RoundSensor(this global::Content.Piece self, float radius,
        params global::System.ReadOnlySpan<int> layers)  => self.AddRoundSensor(radius, layers);
    /// <summary>
    /// The call is an expression tree, which is handed on as data and not run here. C# therefore
    /// accepts only a lambda with a single expression, without a block in braces.
    /// </summary>
    public static global::Framework.Utility.FrameworkEventTransform Asks(this global::Framework.Utility.FrameworkEventTransform self,
        global::Framework.Extensions.DynamicGetComponent finder, global::System.Linq.Expressions.Expression<global::System.Action> call)  =>
        self.CallsOn(finder, call);
    public static global::Content.Moment Whooshes(this global::Content.Moment self)  => self.PlaysTravelSound();
    public static global::Framework.Actions.ActionAudioControl Player(this global::Content.Piece self, global::Content.SoundAsset sound)  =>
        self.AddSoundPlayer(sound);
    public static global::Framework.Extensions.ParticleSystemEntity Stream(this global::Content.Piece self, float x, float y,
        float fall = 60)  => self.AddStream(x, y, fall);
    /// <summary>
    /// The name suggests a setting, but the result is an ActionConditions and not the Switch. Keep
    /// the Switch in a variable if it is needed afterwards.
    /// </summary>
    public static global::Framework.Actions.ActionConditions OnlyChanges(this global::Content.Switch self)  => self.AddIdempotentAction();
    /// <summary>
    /// Goes to WobblesWhenPressed, and Knocks to WobblesWhenTapped. The signatures are equal, so
    /// only the name decides which gesture is meant.
    /// </summary>
    public static global::Content.Piece Answers(this global::Content.Piece self, global::Content.SoundAsset sound)  =>
        self.WobblesWhenPressed(sound);
    public static global::Content.Piece Knocks(this global::Content.Piece self, global::Content.SoundAsset sound)  =>
        self.WobblesWhenTapped(sound);
    public static global::Content.Piece HoldsRoomStill(this global::Content.Piece self)  => self.KeepsRoomFromSliding();
    /// <summary>
    /// With a Switch the call doesn't go to KeepsRoomFromSliding, as the overload above does, but
    /// to TurnsOnWhileHeld. Change the two separately, for they share only the name.
    /// </summary>
    public static global::Content.Piece HoldsRoomStill(this global::Content.Piece self, global::Content.Switch meanwhile)  =>
        self.TurnsOnWhileHeld(meanwhile);
    public static global::Content.Piece Covers(this global::Content.Piece self, global::Content.ToyHolder held)  =>
        self.KeepsTouchesFrom(held);
    public static global::Content.Piece OverTheRoom(this global::Content.Piece self)  => self.MarkedAsOverlay();
    public static global::Content.Piece Edge(this global::Content.Piece self, float x, float y, float height)  =>
        self.AddTouchStrip(x, y, height);
    /// <summary>
    /// The method bears the name of its result type. Inside this class the bare word Switch in an
    /// expression means the method, which is one reason to write types here with their full names.
    /// </summary>
    public static global::Content.Switch Switch(this global::Content.Piece self, bool isOn = false)  => self.AddSwitch(isOn);
    /// <summary>
    /// The front picture may be null but has to be written, since bottom follows it and is
    /// required. Capacity defaults to 4 here and to 3 in Opens, which also insists on a front.
    /// </summary>
    public static global::Content.Toy Serves(this global::Content.Toy self, global::Engine.Picture? front, float bottom,
        int capacity = 4)  => self.BecomesTray(front, bottom, capacity);
    public static global::Content.Toy Opens(this global::Content.Toy self, global::Engine.Picture back, global::Engine.Picture front,
        float bottom, int capacity = 3)  => self.BecomesBag(back, front, bottom, capacity);
    /// <summary>
    /// The tag for the doll's own kind comes before the tag for its opening. They have the same
    /// type, as do the three pictures after them, so a swap is not caught by the compiler.
    /// </summary>
    public static global::Content.Toy Nests(this global::Content.Toy self, global::Framework.Core.Sockets.SocketTag? kind,
        global::Framework.Core.Sockets.SocketTag? opening, global::Engine.Picture back, global::Engine.Picture front,
        global::Engine.Picture lid, float bottom)  => self.BecomesNestingDoll(kind, opening, back, front, lid, bottom);
    public static global::Content.Toy GrowsBackAfter(this global::Content.Toy self, float seconds)  => self.ComesBackAfter(seconds);
    public static global::Content.Toy MadeOnce(this global::Content.Toy self)  => self.NeverComesBack();
    public static global::Content.Toy ShowsIn(this global::Content.Toy self, global::Content.Piece pose,
        params global::Framework.Core.Sockets.SocketTag?[] places)  => self.ShowsPoseIn(pose, places);
    /// <summary>
    /// The function is handed to AddPile together with the count and isn't called here. It should
    /// return a Toy for whatever number AddPile gives it.
    /// </summary>
    public static global::Content.Toy Pile(this global::Content.ToyHolder self, int count, global::System.Func<int,
        global::Content.Toy> make, float x = 0, float y = 0)  => self.AddPile(count, make, x, y);
    public static global::Content.Toy Lodges(this global::Content.Toy self, global::Engine.Picture lodger, global::Content.SoundAsset voice,
        float height = 40, float y = -4)  => self.HidesAnimal(lodger, voice, height, y);
    public static global::Content.Piece Lure(this global::Content.Piece self, string name, float x, float y, float width = 90,
        float height = 90)  => self.AddLure(name, x, y, width, height);
    public static global::Content.Piece LureAcross(this global::Content.Piece self, string name, global::Engine.Rect box)  =>
        self.AddLureAcross(name, box);
    /// <summary>
    /// The lure is named by a string, which is passed on unchecked; a misspelt one compiles. Use
    /// the same text as in the Lure or LureAcross call that is meant.
    /// </summary>
    public static global::Content.Toy ReactsOver(this global::Content.Toy self, string lure, float tilt,
        global::Content.SoundAsset? sound = null, global::Content.Puff? puff = null, float x = 0, float y = 0)  =>
        self.TiltsOverLure(lure, tilt, sound, puff, x, y);
    /// <summary>
    /// Ends with a float named after, 0.5 by default, where ReactsOver has a sound and a puff.
    /// UsedOver("pot", 30) becomes UsedOnLure("pot", 30, 0, 0, 0.5).
    /// </summary>
    public static global::Content.Toy UsedOver(this global::Content.Toy self, string lure, float tilt, float x = 0, float y = 0,
        float after = 0.5f)  => self.UsedOnLure(lure, tilt, x, y, after);
    /// <summary>
    /// Looks for a SocketTag and not for a lure's name, and has no tilt. The tag may be null but
    /// can't be left out.
    /// </summary>
    public static global::Content.Toy LooksAt(this global::Content.Toy self, global::Framework.Core.Sockets.SocketTag? tag,
        global::Content.SoundAsset? sound = null, global::Content.Puff? puff = null, float x = 0, float y = 0)  =>
        self.TurnsTowards(tag, sound, puff, x, y);
    public static global::Content.Piece Stowaway(this global::Content.Piece self)  => self.CanBeTaken();
    public static global::Content.Piece ComesAlong(this global::Content.Piece self)  => self.CanBePulledOut();
    /// <summary>
    /// Internal, so only code in this assembly can call it. It goes to BecomesFood, whereas Fodder
    /// goes to BecomesFodder and Edible to AddFoodItem, which returns the FoodItem and not the Toy.
    /// </summary>
    internal static global::Content.Toy Tasty(this global::Content.Toy self)  => self.BecomesFood();
    public static global::Content.Toy Fodder(this global::Content.Toy self)  => self.BecomesFodder();
    internal static global::Framework.Extensions.FoodItem Edible(this global::Content.Toy self)  => self.AddFoodItem();
    public static global::Content.Toy Bites(this global::Content.Toy self, params global::Engine.Picture[] pictures)  =>
        self.ChangesAtEachBite(pictures);
    internal static global::Content.Toy Offers(this global::Content.Toy self, global::Content.Piece eaten)  => self.HeldToMouthsBy(eaten);
    /// <summary>
    /// Starts from a ToyHolder and a picture and gives back a new link in the chain, a Toy, on
    /// which calls such as Bites can follow.
    /// </summary>
    public static global::Content.Toy Food(this global::Content.ToyHolder self, global::Engine.Picture picture, float x = 0, float y = 0,
        float height = 0)  => self.AddFood(picture, x, y, height);
    public static global::Content.Toy Tagged(this global::Content.Toy self, params global::Framework.Core.Sockets.SocketTag?[] tags)  =>
        self.FitsInto(tags);
    /// <summary>
    /// The type of the arguments decides between the two overloads: bare tags, or
    /// SocketHandlerTagData entries. One call can't mix them.
    /// </summary>
    public static global::Content.Toy Tagged(this global::Content.Toy self,
        params global::Framework.Core.Sockets.SocketHandlerTagData[] entries)  => self.FitsInto(entries);
    public static global::Content.Toy Untagged(this global::Content.Toy self, params global::Framework.Core.Sockets.SocketTag?[] tags)  =>
        self.KeptOutOf(tags);
    public static global::Content.Toy HoversOver(this global::Content.Toy self, global::Framework.Core.Sockets.SocketTag? tag)  =>
        self.NoticedBy(tag);
    public static global::Content.Toy Hangs(this global::Content.Toy self)  => self.HangsOnHooks();
    public static global::Content.Toy Doll(this global::Content.Toy self)  => self.BehavesLikeDoll();
    public static global::Content.Toy Alive(this global::Content.Toy self)  => self.BehavesLikeAnimal();
    public static global::Content.Toy Says(this global::Content.Toy self, params global::Content.SoundAsset[] sounds)  =>
        self.SoundsWhenTapped(sounds);
    public static global::Content.Toy StandingOn(this global::Content.Toy self, float radius)  => self.WithShadowRadius(radius);
    /// <summary>
    /// The next four overloads differ in how the toy is described: by a ToyKind, by a picture and
    /// its Stuff, by a name with a delegate that builds its look, or as a finished Toy. The one
    /// with the delegate requires x and y.
    /// </summary>
    public static global::Content.Toy Toy(this global::Content.ToyHolder self, global::Content.ToyKind kind, float x = 0, float y = 0,
        float height = 0)  => self.AddToy(kind, x, y, height);
    public static global::Content.Toy Toy(this global::Content.ToyHolder self, global::Engine.Picture picture, global::Content.Stuff stuff,
        float x = 0, float y = 0, float height = 0)  => self.AddToy(picture, stuff, x, y, height);
    public static global::Content.Toy Toy(this global::Content.ToyHolder self, string name, global::Content.Stuff stuff, float x, float y,
        global::System.Action<global::Content.Piece> look)  => self.AddToy(name, stuff, x, y, look);
    public static global::Content.Toy Toy(this global::Content.ToyHolder self, global::Content.Toy toy, float x = 0, float y = 0)  =>
        self.AddToy(toy, x, y);
    /// <summary>
    /// Take is a second set of names for the same AddToy overloads as Toy, with the same defaults.
    /// A change to one of the four should be made to its twin as well.
    /// </summary>
    public static global::Content.Toy Take(this global::Content.ToyHolder self, global::Content.ToyKind kind, float x = 0, float y = 0,
        float height = 0)  => self.AddToy(kind, x, y, height);
    public static global::Content.Toy Take(this global::Content.ToyHolder self, global::Engine.Picture picture, global::Content.Stuff stuff,
        float x = 0, float y = 0, float height = 0)  => self.AddToy(picture, stuff, x, y, height);
    public static global::Content.Toy Take(this global::Content.ToyHolder self, string name, global::Content.Stuff stuff, float x, float y,
        global::System.Action<global::Content.Piece> look)  => self.AddToy(name, stuff, x, y, look);
    public static global::Content.Toy Take(this global::Content.ToyHolder self, global::Content.Toy toy, float x = 0, float y = 0)  =>
        self.AddToy(toy, x, y);
    /// <summary>
    /// The spout is a nullable pair: leaving it out passes null, which differs from a spout at (0,
    /// 0). Opaque, at the end of this class, takes the same pair but no look and no front.
    /// </summary>
    public static global::Content.Toy SeeThrough(this global::Content.Toy self,
        global::Framework.Extensions.LiquidItemBase.LiquidVolume size, global::Content.LiquidLook look, global::Engine.Picture front,
        (float X, float Y)? spout = null)  => self.BecomesClearVessel(size, look, front, spout);
    public static void HoldsPlenty(this global::Content.Piece self, global::Engine.Color drink, float x, float y, float width,
        float height)  => self.FillsCupsWith(drink, x, y, width, height);
    /// <summary>
    /// Holder and Surface each have an overload, so the chain keeps its own type. Both targets are
    /// called FilledWithWater.
    /// </summary>
    public static global::Content.Holder Bathes(this global::Content.Holder self)  => self.FilledWithWater();
    public static global::Content.Surface Bathes(this global::Content.Surface self)  => self.FilledWithWater();
    public static global::Content.Toy Washes(this global::Content.Toy self, global::Engine.Picture foaming)  => self.BecomesSponge(foaming);
    public static global::Content.Toy Lathers(this global::Content.Toy self)  => self.BecomesSoap();
    public static global::Content.Toy Scoops(this global::Content.Toy self, global::Engine.Picture water, global::Engine.Picture front,
        float bottom)  => self.BecomesBucket(water, front, bottom);
    internal static global::Content.Switch Load(this global::Content.Toy self, global::Content.Piece shown)  => self.AddLoadSwitch(shown);
    public static global::Content.Person Person(this global::Content.ToyHolder self, global::Content.CastMember who, float x = 0,
        float y = 0)  => self.AddPerson(who, x, y);
    public static global::Content.Toy Clothing(this global::Content.ToyHolder self, global::Content.Wearable wearable, float x = 0,
        float y = 0)  => self.AddClothing(wearable, x, y);
    public static global::Framework.Extensions.CharacterMannequin Mannequin(this global::Content.Stage self, global::Content.BodyKind size,
        float x, float y, params global::Content.Wearable[] wears)  => self.AddMannequin(size, x, y, wears);
    /// <summary>
    /// Clothes come after the position, so a pet at the origin that wears something is written
    /// Pet(species, wears: picture).
    /// </summary>
    public static global::Content.Toy Pet(this global::Content.ToyHolder self, global::Content.Animals.Species species, float x = 0,
        float y = 0, global::Engine.Picture? wears = null)  => self.AddPet(species, x, y, wears);
    internal static global::Content.Holder PetSpot(this global::Content.Piece self, float x, float y,
        global::Framework.Core.Sockets.SocketTag? tag, float below = 80)  => self.AddPetSpot(x, y, tag, below);
    public static global::Content.Holder AnimalSpot(this global::Content.Piece self, float x, float y)  => self.AddAnimalSpot(x, y);
    internal static global::Content.Holder SaddleSpot(this global::Content.Piece self, float x, float y)  => self.AddSaddleSpot(x, y);
    internal static global::Content.Holder HorsePlace(this global::Content.Piece self, float x, float y)  => self.AddHorsePlace(x, y);
    public static global::Content.Toy Drawing(this global::Content.ToyHolder self, global::Engine.Picture picture, float x, float y = 0)  =>
        self.AddDrawing(picture, x, y);
    public static global::Content.Holder SalonChair(this global::Content.Piece self, global::Content.Beauty.SalonChairs.ChairColor color,
        float x = 0, float y = 0)  => self.AddSalonChair(color, x, y);
    public static global::Content.Holder ColdShelf(this global::Content.Piece self, float y)  => self.AddColdShelf(y);
    public static global::Content.Toy Popcorn(this global::Content.ToyHolder self, float x, float y = 0)  => self.AddPopcorn(x, y);
    public static global::Content.Toy Plate(this global::Content.ToyHolder self, float x = 0, bool isDirty = false)  =>
        self.AddPlate(x, isDirty);
    public static global::Content.Toy Cup(this global::Content.ToyHolder self, global::Engine.Picture picture, float x = 0)  =>
        self.AddCup(picture, x);
    /// <summary>
    /// The numbers after the position go on as an int array, empty if there are none. A third whole
    /// number is thus the first entry of filled, not a size.
    /// </summary>
    public static void PlateRack(this global::Content.Piece self, float x, float y, params int[] filled)  =>
        self.AddPlateRack(x, y, filled);
    public static void CupHooks(this global::Content.Piece self, float x, float y, params global::Engine.Picture[] cups)  =>
        self.AddCupHooks(x, y, cups);
    public static global::Content.Holder Saucer(this global::Content.Piece self, global::Engine.Picture picture, float x, float y)  =>
        self.AddSaucer(picture, x, y);
    internal static global::Content.Holder PlaceForIce(this global::Content.Piece self, float y,
        params global::Framework.Core.Sockets.SocketTag?[] tags)  => self.AddPlaceForIce(y, tags);
    internal static global::Content.Holder PlaceToEatFrom(this global::Content.Piece self, string name, float y, global::Engine.Rect zone,
        params global::Framework.Core.Sockets.SocketTag?[] tags)  => self.AddPlaceToEatFrom(name, y, zone, tags);
    internal static global::Content.Holder Goal(this global::Content.Piece self, string name, float x, float y, global::Engine.Rect box)  =>
        self.AddGoal(name, x, y, box);
    /// <summary>
    /// Returns both seats as a named pair, so the caller can fill Left and Right separately. It is
    /// an extension of Stage, not of Piece.
    /// </summary>
    public static (global::Content.Holder Left, global::Content.Holder Right) Bench(this global::Content.Stage self, float x, float y)  =>
        self.AddBenchForTwo(x, y);
    public static global::Content.Holder ShellSeat(this global::Content.Stage self, float x, float y)  => self.AddShellSeat(x, y);
    public static global::Content.Holder SunLounger(this global::Content.Stage self, float x, float y)  => self.AddSunLounger(x, y);
    public static global::Content.Holder PicnicBlanket(this global::Content.Stage self, global::Engine.Picture look, float x, float y,
        int places = 3)  => self.AddPicnicBlanket(look, x, y, places);
    public static global::Content.Holder Stool(this global::Content.Stage self, float x, float y)  => self.AddStool(x, y);
    internal static global::Content.Piece LitBulb(this global::Content.Piece self, float x, float y, global::Engine.Color colour)  =>
        self.AddLitBulb(x, y, colour);
    public static void Dancer(this global::Content.Holder self, global::Content.CastMember who, float x, float y)  =>
        self.AddDancer(who, x, y);
    public static global::Content.Toy Wish(this global::Content.ToyHolder self, global::Engine.Picture picture, global::Content.Stuff stuff,
        float x = 0, float y = 0)  => self.AddWish(picture, stuff, x, y);
    public static global::Content.Toy SoftThing(this global::Content.ToyHolder self, global::Engine.Picture picture, float x = 0,
        float y = 0)  => self.AddSoftThing(picture, x, y);
    public static global::Content.Switch RideSwitch(this global::Content.Piece self)  => self.AddRideSwitch();
    /// <summary>
    /// The colour is an int and not an Engine.Color, and it stands first: Balloon(2, 50) passes
    /// colour 2 and x 50.
    /// </summary>
    public static global::Content.Toy Balloon(this global::Content.ToyHolder self, int color, float x = 0, float y = 0)  =>
        self.AddBalloon(color, x, y);
    public static global::Content.Toy MagicHat(this global::Content.ToyHolder self, float x, float y, global::Content.SoundAsset voice)  =>
        self.AddMagicHat(x, y, voice);
    public static void BathingPlace(this global::Content.Piece self, float x, float y, float width, float below = 65)  =>
        self.AddBathingPlace(x, y, width, below);
    public static global::Content.Piece WindowView(this global::Content.Piece self, global::Engine.Picture fair, float x, float y)  =>
        self.AddWindowView(fair, x, y);
    public static global::Content.Piece SnowCap(this global::Content.Piece self, float left, float right, float y)  =>
        self.AddSnowCap(left, right, y);
    public static global::Content.Piece SnowOnRoof(this global::Content.Piece self, float left, float right, float eavesY, float ridgeY)  =>
        self.AddSnowOnRoof(left, right, eavesY, ridgeY);
    public static global::Content.Backdrop SnowOnGround(this global::Content.Backdrop self)  => self.AddSnowOnGround();
    /// <summary>
    /// The arguments choose this overload. A depth that is left out goes on as null, which
    /// AddSnowOnGround can tell from a depth of 0.
    /// </summary>
    public static global::Content.Backdrop SnowOnGround(this global::Content.Backdrop self, float end, bool isToTheLeft,
        float? depth = null)  => self.AddSnowOnGround(end, isToTheLeft, depth);
    internal static global::Content.Backdrop SnowAllAlong(this global::Content.Backdrop self, global::Engine.Picture picture)  =>
        self.AddSnowAllAlong(picture);
    /// <summary>
    /// Needs a fair and a snowy picture, in this order, while WindowView takes only the fair one.
    /// </summary>
    public static global::Content.Piece Vista(this global::Content.Piece self, global::Engine.Picture fair, global::Engine.Picture snowy,
        float x, float y)  => self.AddVista(fair, snowy, x, y);
    public static global::Content.Backdrop Puddle(this global::Content.Backdrop self, float x, float y, bool isLarge = true)  =>
        self.AddPuddle(x, y, isLarge);
    public static global::Content.Backdrop Snowman(this global::Content.Backdrop self, float x, float y)  => self.AddSnowman(x, y);
    public static global::Content.Piece Eaves(this global::Content.Piece self, float left, float right, float y)  =>
        self.AddEaves(left, right, y);
    /// <summary>
    /// The receiver is the switch that leads and the argument the one that follows. Swapping them
    /// compiles, because both are of the same type.
    /// </summary>
    public static global::Content.Switch Drives(this global::Content.Switch self, global::Content.Switch other)  =>
        self.AlsoSwitches(other);

    /// <summary>
    /// A block with only a type and no receiver name holds static members. They are called on the
    /// type, as in Toy.Loose(picture, stuff), without an existing toy.
    /// </summary>
    extension(global::Content.Toy)
    {
        // The full name in the body is needed: this class has methods called Toy, so the bare word
        // in an expression would mean them and not the type.
        public static global::Content.Toy Loose(Picture picture, Stuff stuff, float height = 0) =>
            global::Content.Toy.FromPicture(picture, stuff, height);

        // Takes no Stuff, unlike Loose, because NewFood has no argument for it.
        public static global::Content.Toy LooseFood(Picture picture, float height = 0) => global::Content.Toy.NewFood(picture, height);
    }

    /// <summary>
    /// This block names its receiver, so its members belong to an instance and are used as
    /// holder.Entered.
    /// </summary>
    extension(global::Content.Holder self)
    {
        // Reads HeldOver anew at each access and keeps no copy.
        public Moment Entered => self.HeldOver;
    }

    extension(global::Content.Fitting)
    {
        // The delegate is passed to FillWhenEmpty and not run here, so a Fitting can be described
        // before there is a Piece to fill.
        public static Fitting Spare(string mark, Action<Piece> fill) => global::Content.Fitting.FillWhenEmpty(mark, fill);
    }

    extension(global::Content.Widget)
    {
        // Returns a Widget that is made from a name alone, without a parent in the call; Part is
        // the way to add one to an existing Widget.
        public static Widget Loose(string name) => global::Content.Widget.Detached(name);
    }

    /// <summary>
    /// Without arguments it passes LiquidVolume.Small and a null spout. To give only the spout,
    /// name it, since the size stands first.
    /// </summary>
    public static global::Content.Toy Opaque(this global::Content.Toy self,
        Framework.Extensions.LiquidItemBase.LiquidVolume size = Framework.Extensions.LiquidItemBase.LiquidVolume.Small,
        (float X, float Y)? spout = null) => self.BecomesOpaqueVessel(size, spout);

    /// <summary>
    /// T can't be inferred from the arguments, so callers have to write it, as in
    /// piece.Finder&lt;T&gt;(). The parameter is itself called where; the second where, after the
    /// parentheses, begins the constraint that T must be a Component. Without an argument the
    /// search is passed on as Self.
    /// </summary>
    public static DynamicGetComponent Finder<T>(this Piece self,
        Framework.Extensions.DynamicGetComponent.GetComponentInType where = Framework.Extensions.DynamicGetComponent.GetComponentInType.Self) where T : Component => self.AddFinder<T>(where);
}
