/*
 * Lets a list item create, place and destroy one avatar, which it holds in a single field.
 */
using System.Numerics;
using Ardun;

namespace Halvo;

/// <summary>An item with the figure of somebody.</summary>
public abstract class AvatarScrollListItem<T> : ScrollListItem<T>
{
    const float Scale = 60;

    HalvoAvatarController? _avatar;

    /// <summary>
    /// Call ReturnAvatar before asking again, because the field remembers only the latest avatar. A
    /// failed creation leaves the field untouched.
    /// </summary>
    public Operation<HalvoAvatarController> ObtainAvatar(IHalvoAvatarRenderingData renderingData) =>
        HalvoAvatarController.CreateAsync(renderingData).ContinueWith(made =>
        {
            if (!made.Success) return;
            _avatar = made.Result;
            _avatar.Placement.LocalPosition = Vector3.Zero;
            _avatar.Placement.LocalScale = new Vector3(Scale, Scale, 1);
            _avatar.SetDirectionRight();
        });

    public void ReturnAvatar()
    {
        if (_avatar != null) HalvoAvatarController.Destroy(_avatar);
        _avatar = null;
    }

    /// <summary>
    /// Destroys the avatar before the item itself goes.
    /// </summary>
    protected internal override void OnWillItemDestroy()
    {
        ReturnAvatar();
        base.OnWillItemDestroy();
    }
}
