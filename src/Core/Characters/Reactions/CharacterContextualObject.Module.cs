using Framework.Actions;

namespace Framework.Extensions;

public partial class CharacterContextualObject
{
    /// <summary>
    /// What the thing does for one sort of people. Each event exists twice: once for content, which is saved, and once for components. They
    /// tell that the thing comes over a person's socket or leaves it, is about to go into the socket, is in the socket, and is taken out
    /// again.
    /// </summary>
    [Saved]
    public class Module
    {
        public bool useAge; // only people of this age count
        public CharacterAge age;
        public bool useGender; // only people of this gender count
        public CharacterGender gender;
        public RawConditions.Block? conditions; // what else must be true of the person
        public FrameworkEvent? SocketEnter;
        public FrameworkEvent? SocketExit;
        public FrameworkEvent? SocketReceiving;
        public FrameworkEvent? SocketReceived;
        public FrameworkEvent? SocketRemoved;

        // These tell who the person is, before each of the events above.
        public FrameworkEventTransform? sendTargetTransform;
        public FrameworkEventCharacter? sendTargetCharacter;

        public event Action<Socket>? OnEnter;
        public event Action<Socket>? OnExit;
        public event Action<Socket>? OnReceiving;
        public event Action<Socket>? OnReceived;
        public event Action<Socket>? OnRemoved;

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

        private static void Raise(Action<Socket>? code, FrameworkEvent? wired, Socket socket)
        {
            code?.Invoke(socket);
            wired?.Invoke();
        }
    }
}
