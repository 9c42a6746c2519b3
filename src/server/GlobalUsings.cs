global using System;
global using System.Collections.Generic;
global using System.Linq;
global using ONYR.Config;
global using ONYR.Engine;
global using ONYR.Server.Protocol;
global using ONYR.Server.Storage;
global using Plovak.Brova.Client.Network.WebAPI;
