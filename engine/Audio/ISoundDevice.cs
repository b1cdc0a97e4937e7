namespace Engine;

interface ISoundDevice : IDisposable;
