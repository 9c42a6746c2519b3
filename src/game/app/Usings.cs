global using ONYR.Common;
global using ONYR.Config.Const;
global using ONYR.Libraries.CommonError;
global using ONYR.Libraries.Exceptions;
global using ONYR.Libraries.Notification;
global using ONYR.Libraries.Utility;
