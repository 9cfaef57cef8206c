using System.Diagnostics.CodeAnalysis;

namespace Kelvo.Game;

public static class GLOBAL_REFERENCES
{
    extension(GLOBAL)
    {
        /// <summary>Whether there is an object behind the reference that the engine has not destroyed.</summary>
        public static bool PTR_IS_VALID([NotNullWhen(true)] object? pointer) =>
            pointer is EngineObject engine_object ? engine_object.IsAlive : pointer != null;

        public static bool PTR_IS_NOT_VALID([NotNullWhen(false)] object? pointer) => !GLOBAL.PTR_IS_VALID(pointer);
    }
}
