using Framework.Custom;
using Framework.Extensions;

namespace Core.Tests;

/// <summary>Tests how the street differs between the games of the family. Game 1 is being played.</summary>
public class StreetSwitchTests() : FrameworkTest(() => [new StreetRoomTests.Family()])
{
    [Fact]
    public void What_happens_at_a_game_s_first_visit_happens_once()
    {
        StartNewWorld(home: () =>
        {
            StreetFirstStart greeting = new GameObject("Greeting").AddComponent<StreetFirstStart>();
            greeting.elements = [HideFlagOf(game: 1), HideFlagOf(game: 2)];
        });
        Assert.False(Find<Transform>("Flag 1").GameObject.IsActiveSelf);
        Assert.True(Find<Transform>("Flag 2").GameObject.IsActiveSelf);

        Find<Transform>("Flag 1").GameObject.IsActiveSelf = true;
        LeaveAndComeBack();
        Assert.True(Find<Transform>("Flag 1").GameObject.IsActiveSelf); // it was not hidden again

        static CheckElement HideFlagOf(int game)
        {
            var flag = new GameObject($"Flag {game}");
            var firstVisit = new FrameworkEvent();
            firstVisit.WireSet(() => flag.IsActiveSelf, false);
            return new CheckElement { GameID = game, OnStart = firstVisit };
        }
    }

    [Fact]
    public void Two_sets_of_objects_take_turns()
    {
        StreetGameHandler handler = Build(() =>
        {
            StreetGameHandler built = new GameObject("Switch").AddComponent<StreetGameHandler>();
            built.talloway3Activate = [new GameObject("New")];
            built.talloway3Deactivate = [new GameObject("Old")];
            return built;
        });
        handler.Execute();
        Assert.Equal((true, false), ShownSets());
        handler.Revert();
        Assert.Equal((false, true), ShownSets());

        (bool New, bool Old) ShownSets() =>
            (handler.talloway3Activate[0].IsActiveSelf, handler.talloway3Deactivate[0].IsActiveSelf);
    }

    [Fact]
    public void Each_version_has_its_own_ends_and_shows_again_what_the_other_hid()
    {
        StreetViewController street = Build(() =>
        {
            var id = Guid.NewGuid();
            GameObject[] shops = [new("Shop 1"), new("Shop 2")];
            GameObject[] toys = [new("Toy 1"), new("Toy 2")];
            DataHolderTransform hidden = new GameObject("Hidden").AddComponent<DataHolderTransform>();
            hidden.values = [.. toys.Select(toy => toy.Transform)];
            hidden.GameObject.AddComponent<CrossSceneIdentifier>().Guid = id;

            StreetViewController built = new GameObject("Versions").AddComponent<StreetViewController>();
            built.streetViewRoom = Rooms.CurrentRoom!;
            built.otherSceneTransformHolder = new CrossSceneReference(id);
            built.leftEffector = new GameObject("Left").Transform;
            built.rightEffector = new GameObject("Right").Transform;
            built.streetVersions = [Version(shops[0], right: 20), Version(shops[1], right: 25)];
            return built;
        });
        foreach (int version in new int[] { 0, 1, 0 })
        {
            street.currentVersion = street.streetVersions[version];
            street.currentIndex = version;
            street.UpdateStreet();
            Assert.Equal(version == 0 ? 20 : 25, Rooms.CurrentRoom!.RightLimit);
            Assert.Equal(Rooms.CurrentRoom.RightLimit, street.rightEffector.X);

            int hidden = version + 1;
            int shown = 2 - version;
            foreach (string kind in new string[] { "Shop", "Toy" })
            {
                Assert.False(Find<Transform>($"{kind} {hidden}").GameObject.IsActiveSelf);
                Assert.True(Find<Transform>($"{kind} {shown}").GameObject.IsActiveSelf);
            }
        }

        static StreetViewController.StreetVersions Version(GameObject hidden, float right) =>
            new() { roomLimits = new Vector2(0, right), deactivateFromOwnScene = [hidden] };
    }
}
