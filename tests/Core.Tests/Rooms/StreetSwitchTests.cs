using Framework.Custom;
using Framework.Extensions;

namespace Core.Tests;

/// <summary>
/// Tests how the street differs between the games of the family, which share it. Game 1 is being played.
/// </summary>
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
        Transform ownFlag = Find<Transform>("Flag 1");
        Assert.False(ownFlag.GameObject.IsActiveSelf);
        Assert.True(Find<Transform>("Flag 2").GameObject.IsActiveSelf); // that game has not been to the street yet

        ownFlag.GameObject.IsActiveSelf = true;
        LeaveAndComeBack();
        Assert.True(Find<Transform>("Flag 1").GameObject.IsActiveSelf); // the second visit hasn't hidden the flag again

        // Adds a flag that is hidden at the first visit of a game.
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
            built.talloway3Activate = [new GameObject("New")]; // what only the third game of the family shows
            built.talloway3Deactivate = [new GameObject("Old")]; // what only the second game shows
            return built;
        });
        GameObject newShop = handler.talloway3Activate[0];
        GameObject oldShop = handler.talloway3Deactivate[0];

        handler.Execute();
        Assert.True(newShop.IsActiveSelf);
        Assert.False(oldShop.IsActiveSelf);

        handler.Revert();
        Assert.False(newShop.IsActiveSelf);
        Assert.True(oldShop.IsActiveSelf);
    }

    [Fact]
    public void Each_version_has_its_own_ends_and_shows_again_what_the_other_hid()
    {
        StreetViewController street = Build(BuildStreet);

        ShowVersion(0);
        AssertStreet(rightEnd: 20, hidden: 1, shown: 2);
        ShowVersion(1);
        AssertStreet(rightEnd: 25, hidden: 2, shown: 1);
        ShowVersion(0);
        AssertStreet(rightEnd: 20, hidden: 1, shown: 2);

        // The first version hides shop 1 and toy 1, and the second one hides shop 2 and toy 2.
        StreetViewController BuildStreet()
        {
            GameObject[] shops = [new("Shop 1"), new("Shop 2")];
            GameObject[] toys = [new("Toy 1"), new("Toy 2")];

            // The toys are in another scene than the street in the game. So the street finds their list by an identifier.
            var id = Guid.NewGuid();
            DataHolderTransform hiddenToys = new GameObject("Hidden").AddComponent<DataHolderTransform>();
            hiddenToys.values = [.. toys.Select(toy => toy.Transform)];
            hiddenToys.GameObject.AddComponent<CrossSceneIdentifier>().Guid = id;

            StreetViewController built = new GameObject("Versions").AddComponent<StreetViewController>();
            built.streetViewRoom = Rooms.CurrentRoom!;
            built.otherSceneTransformHolder = new CrossSceneReference(id);
            built.leftEffector = new GameObject("Left").Transform;
            built.rightEffector = new GameObject("Right").Transform;
            built.streetVersions = [Version(shops[0], right: 20), Version(shops[1], right: 25)];
            return built;
        }

        static StreetViewController.StreetVersions Version(GameObject hidden, float right) =>
            new() { roomLimits = new Vector2(0, right), deactivateFromOwnScene = [hidden] };

        void ShowVersion(int index)
        {
            street.currentVersion = street.streetVersions[index];
            street.currentIndex = index;
            street.UpdateStreet();
        }

        void AssertStreet(float rightEnd, int hidden, int shown)
        {
            Assert.Equal(rightEnd, Rooms.CurrentRoom!.RightLimit);
            Assert.Equal(rightEnd, street.rightEffector.X);
            foreach (string kind in new string[] { "Shop", "Toy" })
            {
                Assert.False(Find<Transform>($"{kind} {hidden}").GameObject.IsActiveSelf);
                Assert.True(Find<Transform>($"{kind} {shown}").GameObject.IsActiveSelf);
            }
        }
    }
}
