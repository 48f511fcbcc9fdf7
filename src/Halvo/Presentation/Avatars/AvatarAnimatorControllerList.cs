using System;
using Engine;

namespace Halvo;

/// <summary>Finds animators by name.</summary>
public sealed class AvatarAnimatorControllerList : Component
{
    [Layout] AnimatorData[] animatorControllers = [];

    public AnimatorData? Get(string controllerName) => Array.Find(animatorControllers, controller => controller.Name == controllerName);
}
