using Framework.Actions;

namespace Framework.Extensions;

public partial class CharacterContextualObject
{
    /// <summary>
    /// What the thing does for one sort of people. Each event exists twice: once for content, which is saved, and once for components, with
    /// the socket that the person has.
    /// </summary>
    [Saved]
    public class Module
    {
        public bool useAge; // whether only people of the age below count
        public CharacterAge age;
        public bool useGender; // whether only people of the gender below count
        public CharacterGender gender;
        public RawConditions.Block? conditions; // what else must be true of the person
        public FrameworkEvent? SocketEnter; // the thing is held over a socket of the person
        public FrameworkEvent? SocketExit; // the thing isn't over the socket any more
        public FrameworkEvent? SocketReceiving; // the thing is about to go into the socket
        public FrameworkEvent? SocketReceived; // the thing is in the socket
        public FrameworkEvent? SocketRemoved; // the thing was taken out of the socket

        // These tell who the person is, before each of the events above.
        public FrameworkEventTransform? sendTargetTransform;
        public FrameworkEventCharacter? sendTargetCharacter;

        // The events above, for components.
        public event Action<Socket>? OnEnter;
        public event Action<Socket>? OnExit;
        public event Action<Socket>? OnReceiving;
        public event Action<Socket>? OnReceived;
        public event Action<Socket>? OnRemoved;

        /// <summary>Whether this module is meant for a person.</summary>
        internal bool Fits(CharacterBase person)
        {
            if (useAge && person.age != age) return false;
            if (useGender && person.gender != gender) return false;
            return conditions is null || conditions.Check(null, person.GameObject);
        }

        internal void RaiseEnter(Socket socket) => Raise(OnEnter, SocketEnter, socket);

        internal void RaiseExit(Socket socket) => Raise(OnExit, SocketExit, socket);

        internal void RaiseReceiving(Socket socket) => Raise(OnReceiving, SocketReceiving, socket);

        internal void RaiseReceived(Socket socket) => Raise(OnReceived, SocketReceived, socket);

        internal void RaiseRemoved(Socket socket) => Raise(OnRemoved, SocketRemoved, socket);

        private static void Raise(Action<Socket>? forComponents, FrameworkEvent? forContent, Socket socket)
        {
            forComponents?.Invoke(socket);
            forContent?.Invoke();
        }
    }
}
